using System.Diagnostics;
using Kit;
using Scenes.Play;
using Scenes.Widgets;
using Server;
using yxMobile;

namespace Scenes.Evening;

/// <summary>
/// A player who presses keys and clicks at random through all windows, while the world brings talks, journeys, invitations and broken
/// connections. The game's clock runs as fast as the machine can. The same seed plays the same evening.
/// </summary>
public sealed class LongEvening
{
    /// <summary>
    /// Seconds of the game in which a player must find out of any window, also one that waits for a lost answer, and back from the title
    /// into the world.
    /// </summary>
    private const int LongestWayOut = 240, LongestWayBack = 300;

    private const int ToldActions = 25;

    /// <summary>Escape leads from the characters out of the game.</summary>
    private const string FirstScreen = "CharaSelect(Clone)";

    /// <summary>The button there that does the same: the evening is to be long.</summary>
    private const string EndOfGame = "Exit";

    /// <summary>Of so many actions one is seen: drawing takes most of the time.</summary>
    private const int DrawsEach = 20;

    /// <summary>So the world answers what was sent just before it led the character to another zone.</summary>
    private const string OnTheWay = "The player is not in the world.";

    /// <summary>Files take real time, so as much of that must pass, too.</summary>
    private static readonly TimeSpan s_longestLoading = TimeSpan.FromSeconds(30);

    /// <summary>What may happen to a player, as the chat commands that bring it about.</summary>
    private static readonly string[] s_happenings =
    [
        "!rich", "!draws", "!boxes", "!invite", "!befriend", "!guild", "!quest 104", "!burst", "!hurt", "!go town", "!go meadow", "!go hollow",
        "!level 30", "!class wizard", "!class fighter", "!bosscall", "!nextday", "!viewer", "!drop", "!fall", "!ads",
    ];

    private static readonly string[] s_talks = [.. TalkBook.OfWorld.Names.Where(static name => !name.StartsWith("trial", StringComparison.Ordinal))];

    private static readonly KeyCode[] s_keys =
    [
        .. Enumerable.Range((int)KeyCode.A, 26).Select(static key => (KeyCode)key), .. Enumerable.Range((int)KeyCode.Digit0, 10).Select(static key => (KeyCode)key),
        KeyCode.Return, KeyCode.Return, KeyCode.Escape, KeyCode.Tab, KeyCode.Space, KeyCode.Home, KeyCode.PageUp, KeyCode.PageDown,
        KeyCode.Up, KeyCode.Down, KeyCode.Left, KeyCode.Right, KeyCode.Mouse0, KeyCode.Mouse1, KeyCode.Mouse2,
    ];

    private readonly Playthrough _play;
    private readonly Random _random;
    private readonly Queue<string> _actions = new();
    private readonly HashSet<string> _faults = [];
    private readonly HashSet<string> _windows = [];
    private double _seconds;

    public LongEvening(Playthrough play, int seed)
    {
        (_play, _random) = (play, new Random(seed));
        App.Browser = static _ => true;
        play.World.Noted += text =>
        {
            if (!text.Contains(OnTheWay, StringComparison.Ordinal))
            {
                Note("the world says " + text);
            }
        };
        play.World.TellsNews = play.World.GuidesNewcomers = true; // as in the game that players start
        play.OnServer(static me => me.SetLevel(30));
        Happen("!rich");
    }

    /// <summary>What went wrong, each once. The console tells them as they come, with the actions before.</summary>
    public int FaultCount => _faults.Count;

    /// <summary>Every window that was open.</summary>
    public IReadOnlyCollection<string> Windows => _windows;

    private static string? Window => FocusScope.Top?.Node.Name;

    private bool IsInField => _play.IsInWorld && Window is null && !_play.Game.isOpen_ExclusiveWindow()
        && _play.Game is { m_controlMode: GameDataSet.CTRLMODE_NORMAL, m_exclusiveLayer: null, m_eventCameraId: GameDataSet.EVENTCAMERA_ID_NONE };

    /// <param name="eachMinute">Gets the minutes that were played.</param>
    /// <returns>The time that was played: less where the player could not go on.</returns>
    public TimeSpan Play(TimeSpan time, Action<int>? eachMinute = null)
    {
        Log.Written += Listen;
        try
        {
            for (int minute = 1; minute <= time.TotalMinutes; minute++)
            {
                while (_seconds < minute * 60)
                {
                    if (_play.IsInWorld || _play.Game.getGameMode() == GameDataSet.GAMEMODE.MAIN)
                    {
                        Act();
                    }
                    else
                    {
                        FindWayOut();
                    }
                }
                FindWayOut();
                eachMinute?.Invoke(minute);
            }
        }
        catch (OperationCanceledException)
        {
            // A player may end the game at any time.
        }
        catch (Exception e) when (e is TimeoutException or InvalidOperationException)
        {
            Note(e.Message);
        }
        finally
        {
            Log.Written -= Listen;
        }
        return TimeSpan.FromSeconds(_seconds);
    }

    private void Act()
    {
        _play.Draws = _random.Next(DrawsEach) == 0;
        int choice = _random.Next(100);
        if (choice < 45)
        {
            ClickControl();
        }
        else if (choice < 55)
        {
            Do("clicks the screen", () => _play.Click(SomePlace()));
        }
        else if (choice < 85)
        {
            KeyCode key = s_keys[_random.Next(s_keys.Length)];
            double seconds = _random.Next(5) == 0 ? 1 : Playthrough.FrameSeconds;
            Do($"presses {key}", () => _play.Hold(seconds, key));
        }
        else if (choice < 90)
        {
            Do("writes", () => Hand.Type(_random.Next(2) == 0 ? "あおぞら 青空" : "7 lamps"));
        }
        else if (choice < 94)
        {
            Do("turns the wheel", () => _play.Wheel(_random.Next(2) == 0 ? 3 : -3));
        }
        else if (choice < 97)
        {
            Do("drags", () => _play.Drag(SomePlace(), SomePlace()));
        }
        else if (_play.IsInWorld)
        {
            Happen(s_happenings[_random.Next(s_happenings.Length)]);
        }
        if (_random.Next(20) == 0 && _play.IsInWorld)
        {
            Happen("!talk " + s_talks[_random.Next(s_talks.Length)]);
        }
        Pass(_random.NextDouble());
    }

    private void ClickControl()
    {
        List<TouchArea> areas = [];
        (FocusScope.Top?.Node ?? UiRoot.Current?.Node)?.CollectBelow(areas);
        areas.RemoveAll(static area => !TouchArea.IsOpen(area.Node) || area.Node.Get<Widget>() is null || area.Node.Name == EndOfGame);
        if (areas.Count > 0)
        {
            Node control = areas[_random.Next(areas.Count)].Node;
            Do($"clicks {control.Name}", () => _play.Click(control));
        }
    }

    private Vector2 SomePlace() => new(_random.Next(Screen.Width), _random.Next(Screen.Height));

    /// <summary>A character that is between two zones misses it.</summary>
    private void Happen(string command) => Do(command, () =>
    {
        lock (_play.World.Gate)
        {
            if (_play.World.Characters.FirstOrDefault(character => character.Id == _play.Game.m_myCharacterId) is { } me)
            {
                ChatCommands.TryRun(me, command);
            }
        }
    });

    private void Do(string name, Action act)
    {
        lock (_actions)
        {
            _actions.Enqueue(Window is { } window ? $"{name} ({window})" : name);
            if (_actions.Count > ToldActions)
            {
                _actions.Dequeue();
            }
        }
        act();
        if (Window is { } now)
        {
            _windows.Add(now);
        }
    }

    /// <summary>Lets the game go on. Outside the world it waits for files, which takes real time.</summary>
    private void Pass(double seconds)
    {
        _play.Run(seconds);
        _seconds += seconds + 0.1;
        if (!_play.IsInWorld)
        {
            Thread.Sleep(5);
        }
    }

    /// <summary>Closes what is open as anybody would, and comes back if the way led out of the world.</summary>
    private void FindWayOut()
    {
        double start = _seconds;
        long realStart = Stopwatch.GetTimestamp();
        for (int tries = 0; !IsInField; tries++)
        {
            if (_play.Game.getGameMode() == GameDataSet.GAMEMODE.APP_EXIT)
            {
                throw new OperationCanceledException(); // the player has ended the game
            }
            bool isInWorld = _play.Game.getGameMode() == GameDataSet.GAMEMODE.MAIN;
            if (_seconds - start > (isInWorld ? LongestWayOut : LongestWayBack) && Stopwatch.GetElapsedTime(realStart) > s_longestLoading)
            {
                throw new InvalidOperationException(DescribeTrap());
            }
            if (isInWorld ? tries % 3 != 2 : tries % 5 == 4 && Window != FirstScreen)
            {
                Do("presses Escape", () => _play.Press(KeyCode.Escape));
            }
            else if (!isInWorld && tries % 5 == 0 && Scene.Find("Start") is { } into && into.Get<Button>() is not null)
            {
                Do("goes back into the world", () => _play.Click(into));
            }
            else
            {
                ClickControl();
            }
            Pass(0.5);
        }
    }

    private string DescribeTrap()
    {
        _play.Draws = true;
        _play.Run();
        string picture = Path.Combine(Path.GetTempPath(), $"no-way-out-{Environment.ProcessId}-{_seconds:0}.png");
        PngFile.Write(picture, Screen.Width, Screen.Height, Host.ReadScreen());
        GameDataSet game = _play.Game;
        return $"No way leads out of {Window ?? "the field"}: {picture}. Mode {game.getGameMode()}, input {game.m_controlMode}, "
            + $"layer {game.m_exclusiveLayer}, camera {game.m_eventCameraId}, covered {game.isOpen_ExclusiveWindow()}, HP {game.getMyHp()}.";
    }

    private void Listen(LogLevel level, string line)
    {
        if (level == LogLevel.Error)
        {
            Note(line);
        }
    }

    private void Note(string fault)
    {
        lock (_actions) // the world speaks on threads of its own
        {
            if (_faults.Add(fault.Split('\n')[0]))
            {
                Console.WriteLine($"After {_seconds / 60:0} minutes: {fault}\n    before: {string.Join(", ", _actions)}");
            }
        }
    }
}
