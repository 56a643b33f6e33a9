Pod::Spec.new do |s|
  s.name = 'WebSession'
  s.version = '1.0.0'
  s.summary = 'Ends the sessions of web pages in the app'
  s.author = ''
  s.homepage = 'https://corvane.example'
  s.source = { git: '' }
  s.platforms = { ios: '16.4' }
  s.swift_version = '5.9'
  s.static_framework = true
  s.source_files = '*.swift'
  s.dependency 'ExpoModulesCore'
  s.pod_target_xcconfig = { 'DEFINES_MODULE' => 'YES' }
end
