using System.Diagnostics;
using Player;

// Starts the game on a virtual screen and plays a new player's first evening with mouse and keys, and then begins the second one. When something
// goes wrong it says at which step, and writes what the screen showed into a file.
string folder = Directory.CreateTempSubdirectory("player").FullName;
using var screen = new VirtualScreen();
long start = Stopwatch.GetTimestamp();
try
{
    return Play(static visitor => new FirstEvening(visitor).Steps) && Play(static visitor => new SecondEvening(visitor).Steps) ? 0 : 1;
}
finally
{
    Directory.Delete(folder, recursive: true);
}

bool Play(Func<Visitor, (string Name, Action Play)[]> evening)
{
    using var game = new RunningGame(screen, folder);
    var visitor = new Visitor(game, new Hands(screen));
    foreach ((string name, Action play) in evening(visitor))
    {
        try
        {
            play();
            game.CheckLog();
            visitor.Await("a picture", _ => !screen.IsBlank());
        }
        catch (Exception fault) when (fault is StuckException or IOException)
        {
            string picture = Path.Combine(Path.GetTempPath(), "player-failed.png");
            screen.Save(picture);
            Console.WriteLine($"failed: {name}: {fault.Message}\nThe screen: {picture}\n{game.Describe()}");
            return false;
        }
        Console.WriteLine($"{Stopwatch.GetElapsedTime(start).TotalSeconds,4:0} s  {name}");
    }
    return true;
}
