using System.Globalization;
using Scenes;
using Scenes.Evening;

// Scenes [--picture FOLDER] [--language ja|en|zh-tw] [part of a name]: runs the steps of each matching scene, in each language.
// With a folder it writes a picture after each step, in English unless another language is named.
// Scenes --show [part of a name]: shows them in a window to click through.
// Scenes --film FOLDER: takes the pictures of the opening film anew.
// Scenes --evening HOURS [SEED]: a player who presses and clicks at random, for so many hours of the game.
List<string> words = [.. args];
string? folder = Option("--picture"), language = Option("--language") ?? (folder is null ? null : "en");
Log.Written += static (level, line) => Console.Error.WriteLine($"{level}: {line}");
DirectoryInfo data = Directory.CreateTempSubdirectory("scenes"); // they neither see nor change what this machine's player has stored
App.DataFolder = data.FullName;
Sample.OneLanguage = language ?? "en";
try
{
    if (words is ["--show", ..])
    {
        Sample.Speak(language ?? "en");
        new Browser(words.ElementAtOrDefault(1) ?? "").Run();
        return 0;
    }
    if (words is ["--film", var film])
    {
        Scenes.World.OpeningFilm.Take(film);
        return 0;
    }
    if (words is ["--evening", var hours, ..])
    {
        return EveningRunner.Run(double.Parse(hours, CultureInfo.InvariantCulture), words.Count > 2 ? int.Parse(words[2], CultureInfo.InvariantCulture) : 1) == 0 ? 0 : 1;
    }
    return DemoRunner.Run(words.FirstOrDefault(), folder, language is null ? Sample.Languages : [language], Console.WriteLine) == 0 ? 0 : 1;
}
finally
{
    StoredSettings.Flush();
    data.Delete(recursive: true);
}

string? Option(string name)
{
    int at = words.IndexOf(name);
    if (at < 0 || at + 1 == words.Count)
    {
        return null;
    }
    string value = words[at + 1];
    words.RemoveRange(at, 2);
    return value;
}
