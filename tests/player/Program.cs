using System.Diagnostics;
using Player;

// Starts the game on a virtual screen and plays a new player's first evening with mouse and keys. When something goes wrong it says at
// which step, and writes what the screen showed into a file.
using var screen = new VirtualScreen();
using var game = new RunningGame(screen);
var visitor = new Visitor(game, new Hands(screen));
long start = Stopwatch.GetTimestamp();
foreach ((string name, Action play) in new FirstEvening(visitor).Steps)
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
        return 1;
    }
    Console.WriteLine($"{Stopwatch.GetElapsedTime(start).TotalSeconds,4:0} s  {name}");
}
return 0;
