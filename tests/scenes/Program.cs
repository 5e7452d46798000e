using Scenes;

// Scenes [--picture FOLDER] [part of a name]: runs the steps of each matching scene; with a folder, a picture after each step.
int picture = Array.IndexOf(args, "--picture");
string? folder = picture >= 0 && picture + 1 < args.Length ? args[picture + 1] : null;
string? wanted = args.Where((a, i) => i != picture && i != picture + 1 || picture < 0).FirstOrDefault();
Log.Written += static (level, line) => Console.Error.WriteLine($"{level}: {line}");
return DemoRunner.Run(wanted, folder, Console.WriteLine) == 0 ? 0 : 1;
