using System.Diagnostics;

namespace Player;

/// <summary>Somebody who reads the screen, points, clicks and types, and waits for what comes of it.</summary>
internal sealed class Visitor(RunningGame game, Hands hands)
{
    /// <summary>They may come at any moment in the field: guidance, and a picture that was found.</summary>
    private static readonly string[] s_uninvited = ["CommonMessage(Clone)", "CollectionItemWindow(Clone)"];

    private static readonly TimeSpan s_patience = TimeSpan.FromSeconds(60);

    /// <summary>For many lessons in a row on a slow machine.</summary>
    private static readonly TimeSpan s_guidancePatience = 3 * s_patience;

    /// <summary>One lesson follows the other at once, so after such a time none is left.</summary>
    private static readonly TimeSpan s_quiet = TimeSpan.FromSeconds(0.7);

    /// <summary>Longer than the main menu needs on a slow machine.</summary>
    private static readonly TimeSpan s_opening = TimeSpan.FromSeconds(5);

    /// <summary>Grounds, frames and covers: nobody means to press them.</summary>
    private static readonly string[] s_grounds = ["Mask", "NaviMask", "Ground", "Window", "Frame", "Touch", "Speaker", "ScrollBar", "Area"];

    public Report Look() => game.Look();

    /// <summary>Waits until the screen shows something.</summary>
    /// <param name="what">Says in a failure what did not come.</param>
    public T Await<T>(string what, Func<Report, T?> sees) where T : class
    {
        for (long start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start) < s_patience;)
        {
            if (sees(Look()) is { } seen)
            {
                return seen;
            }
        }
        throw new StuckException($"{what} did not come");
    }

    public void Await(string what, Func<Report, bool> holds) => Await(what, report => holds(report) ? report : null);

    /// <summary>Also reads what comes over the field meanwhile.</summary>
    public void AwaitInField(string what, Func<Report, bool> holds) => Await(what, report =>
    {
        if (s_uninvited.Contains(report.Window))
        {
            FollowGuidance();
        }
        return holds(report);
    });

    /// <summary>Waits for a control, until it stands still, and clicks it.</summary>
    /// <param name="nameOrText">The text as the player reads it, or the name where there is none.</param>
    public void Click(string nameOrText) => Click($"\"{nameOrText}\"", report => report.Find(nameOrText));

    public void Click(string what, Func<Report, Control?> find)
    {
        Control? before = null;
        Control there = Await(what, report =>
        {
            Control? now = find(report);
            if (now is null && s_uninvited.Contains(report.Window))
            {
                FollowGuidance();
            }
            bool rests = now is not null && now == before;
            before = now;
            return rests ? now : null;
        });
        Click(there.X, there.Y);
    }

    /// <summary>Chooses from the main menu. A picture that comes at the same moment takes its place, so it is opened until the entry shows.</summary>
    public void Choose(string entry)
    {
        long asked = 0;
        Click($"\"{entry}\" in the main menu", report =>
        {
            if (report is { Window: null, TakesSteps: true } && Stopwatch.GetElapsedTime(asked) > s_opening && report.Find("MainMenuButton") is { } menu)
            {
                asked = Stopwatch.GetTimestamp();
                Click(menu.X, menu.Y);
            }
            return report.Find(entry);
        });
    }

    public void Click(int x, int y)
    {
        hands.Point(x, y);
        Look();
        hands.Button(1, down: true);
        LetFrameSee();
        hands.Button(1, down: false);
        LetFrameSee();
    }

    public void Wheel(bool up)
    {
        int button = up ? 4 : 5;
        hands.Button(button, down: true);
        hands.Button(button, down: false);
        LetFrameSee();
    }

    public void Point(Control at) => Point(at.X, at.Y);

    public void Point(int x, int y) => hands.Point(x, y);

    public void Press(string key) => Hold(key, TimeSpan.Zero);

    public void Hold(string key, TimeSpan time)
    {
        hands.Key(key, down: true);
        for (long start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start) < time;)
        {
            Look();
        }
        LetFrameSee();
        hands.Key(key, down: false);
        LetFrameSee();
    }

    public void Type(string text)
    {
        hands.Type(text);
        LetFrameSee();
    }

    /// <summary>Writes a line into the chat.</summary>
    public void Say(string line)
    {
        Await("the chat's field", report =>
        {
            bool isOpen = report.Window == "TextDialogBar(Clone)";
            if (!isOpen)
            {
                FollowGuidance();
                Press("space");
            }
            return isOpen;
        });
        Type(line);
        Press("Return");
        Await("the end of writing", static report => report.Window is null);
    }

    /// <summary>Reads what covers the field and does what it asks for: whoever is new presses what is lit.</summary>
    public void FollowGuidance()
    {
        for (long start = Stopwatch.GetTimestamp(), last = start; Stopwatch.GetElapsedTime(last) < s_quiet;)
        {
            Report report = Look();
            if (IsFree(report))
            {
                continue;
            }
            if (Stopwatch.GetElapsedTime(start) > s_guidancePatience)
            {
                throw new StuckException("what covers the field does not go away");
            }
            Control[] lit = [.. report.Controls.Where(static control => !s_grounds.Contains(control.Name))];
            if (report.Window is null && !report.TakesSteps && report.Find("MainMenuButton") is { } menu)
            {
                Click(menu.X, menu.Y);
            }
            else if (lit.Length is > 0 and < 5)
            {
                Control wanted = Array.Find(lit, static control => control.Name == "Plus") ?? lit[^1];
                Click(wanted.X, wanted.Y);
            }
            else if (report.Window is not null)
            {
                Press(lit.Length == 0 ? "Return" : "Escape");
            }
            last = Stopwatch.GetTimestamp();
        }
    }

    /// <summary>Walks to a place of the world, around what stands in the way, and follows the guidance that comes meanwhile.</summary>
    public void WalkTo(float x, float z, float near = 90)
    {
        const float Aligned = 8, Ahead = 50, Stuck = 20;
        string? turning = null;
        bool walks = false, left = false;
        (float X, float Z) before = default;
        long since = Stopwatch.GetTimestamp(), start = since;
        try
        {
            while (true)
            {
                Report report = Look();
                if (!IsFree(report) || report.Me is not { } me)
                {
                    StandStill();
                    FollowGuidance();
                    continue;
                }
                if (me.DistanceTo(x, z) < near)
                {
                    return;
                }
                if (Stopwatch.GetElapsedTime(start) > s_patience)
                {
                    throw new StuckException($"no way leads from {me.X:0}, {me.Z:0} to {x:0}, {z:0}");
                }
                float toX = x - me.X, toZ = z - me.Z;
                float angle = float.RadiansToDegrees(MathF.Atan2(me.LooksX * toZ - me.LooksZ * toX, me.LooksX * toX + me.LooksZ * toZ));
                Turn(MathF.Abs(angle) < Aligned ? null : angle < 0 ? "q" : "e");
                Walk(MathF.Abs(angle) < Ahead);
                if (Stopwatch.GetElapsedTime(since).TotalSeconds > 0.7)
                {
                    if (me.DistanceTo(before.X, before.Z) < Stuck)
                    {
                        if (walks)
                        {
                            Hold(left ? "a" : "d", TimeSpan.FromSeconds(0.5));
                            left = !left;
                        }
                        StandStill(); // whatever has opened on the way takes the keys away: press them anew
                    }
                    (before, since) = ((me.X, me.Z), Stopwatch.GetTimestamp());
                }
            }
        }
        finally
        {
            StandStill();
        }

        void Turn(string? key)
        {
            if (key != turning)
            {
                if (turning is not null)
                {
                    hands.Key(turning, down: false);
                }
                if (key is not null)
                {
                    hands.Key(key, down: true);
                }
                turning = key;
            }
        }

        void Walk(bool on)
        {
            if (on != walks)
            {
                hands.Key("w", on);
                walks = on;
            }
        }

        void StandStill()
        {
            Turn(null);
            Walk(false);
        }
    }

    /// <summary>Goes up to somebody and clicks until they answer with a window.</summary>
    public void Greet(string name)
    {
        Being person = Await(name, report => Nearest(report, name));
        WalkTo(person.X, person.Z, near: 130);
        Await($"an answer of {name}", report =>
        {
            bool answers = report.Window?.Contains("NPC", StringComparison.Ordinal) == true;
            if (!answers && report.Window is not null)
            {
                FollowGuidance();
                if (!s_uninvited.Contains(report.Window))
                {
                    Hold("d", TimeSpan.FromSeconds(0.4)); // a companion stood in front and was greeted instead
                }
            }
            else if (IsFree(report) && Nearest(report, name) is { } now)
            {
                if (now.IsChosen)
                {
                    Press("Return");
                }
                else
                {
                    Click(now.ScreenX, now.ScreenY);
                }
            }
            return answers;
        });
    }

    /// <summary>Reads a talk to its end and says yes to what is asked.</summary>
    public void ReadOn() => Await("the end of the talk", report =>
    {
        bool isOver = report.Window?.StartsWith("NPCTalk", StringComparison.Ordinal) != true && (report.TakesSteps || report.Window is not null);
        if (!isOver)
        {
            Press("Return");
        }
        return isOver;
    });

    /// <summary>Beats the nearest monster of a kind.</summary>
    public void Fight(string kind)
    {
        int prey = 0;
        Await($"the end of a {kind}", report =>
        {
            if (!IsFree(report))
            {
                FollowGuidance();
                return false;
            }
            Being? monster = Array.Find(report.Others, one => one.Id == prey && one.Name == kind && one.Hp > 0);
            if (prey != 0 && monster is null)
            {
                return true;
            }
            monster ??= Nearest(report, kind);
            if (monster is null)
            {
                return false;
            }
            prey = monster.Id;
            bool isSeen = monster.ScreenX is >= 300 and <= 980 && monster.ScreenY is >= 150 and <= 500;
            if (report.Me!.DistanceTo(monster.X, monster.Z) > 250 || !(isSeen || monster.IsChosen))
            {
                WalkTo(monster.X, monster.Z, near: 200); // one that is far away is not attacked, even when it is chosen
            }
            else if (monster.IsChosen)
            {
                Press("Return");
            }
            else
            {
                Click(monster.ScreenX, monster.ScreenY);
            }
            return false;
        });
    }

    private static bool IsFree(Report report) =>
        report is { TakesSteps: true, Window: null } && !Array.Exists(report.Controls, static control => control.Name == "Mask");

    private static Being? Nearest(Report report, string name) =>
        report.Others.Where(one => one.Name == name && one.Hp > 0).MinBy(one => report.Me!.DistanceTo(one.X, one.Z));

    /// <summary>A frame takes the input that came before it, and is over when the next one answers.</summary>
    private void LetFrameSee()
    {
        Look();
        Look();
    }
}
