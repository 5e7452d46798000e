using Scenes;

// Scenes [--picture FOLDER] [part of a name]: runs the steps of each matching scene; with a folder, a picture after each step.
// Scenes --show [part of a name]: shows them in a window to click through.
int picture = Array.IndexOf(args, "--picture");
string? folder = picture >= 0 && picture + 1 < args.Length ? args[picture + 1] : null;
string? wanted = args.Where((a, i) => i != picture && i != picture + 1 || picture < 0).FirstOrDefault();
Log.Written += static (level, line) => Console.Error.WriteLine($"{level}: {line}");
DirectoryInfo data = Directory.CreateTempSubdirectory("scenes"); // they neither see nor change what this machine's player has stored
App.DataFolder = data.FullName;
try
{
    if (args is ["--show", ..])
    {
        new Browser(args.Length > 1 ? args[1] : "").Run();
        return 0;
    }
    return DemoRunner.Run(wanted, folder, Console.WriteLine) == 0 ? 0 : 1;
}
finally
{
    data.Delete(recursive: true);
}
