/*
 * Opens and closes each registered template and asks for two things: no error in the log and no
 * window left in memory. OpenAndClose hands back only a weak reference, and after the loop a full
 * collection shows which windows something still holds. Both kinds of complaint go into one list,
 * so a single run names all the windows concerned.
 */
using System.Runtime.CompilerServices;
using Engine;
using gameMainParts;
using Kit;
using Widgets;
using Xunit;
using yxMobile;

namespace ClientTests;

/// <summary>Covers every window from the day on which it is written.</summary>
public sealed class TemplatesTests : IDisposable
{
    /// <summary>
    /// The field initialiser runs before the constructor, so the game is there when the stage
    /// adapter is put in.
    /// </summary>
    private readonly GameBench _game = new(); // windows of the running game show its state

    public TemplatesTests() => InstanceManager.getInstance().setInstance(new StageAdapter(), INSTANCEID.GAMEMODE_GAMEMAIN_STAGEADAPTER);

    /// <summary>
    /// The scene goes first, while the state that its windows show still exists.
    /// </summary>
    public void Dispose()
    {
        Scene.Clear();
        _game.Dispose();
    }

    [Fact]
    public void Every_template_opens_and_closes_without_an_error_and_nothing_of_it_stays()
    {
        RuntimeHelpers.RunModuleConstructor(typeof(Skin).Module.ModuleHandle); // registers them
        Skin.Wear("ja");
        Scene.Keep(UiRoot.Open().Node);
        Scene.Register("Startup", static () => { }); // windows of the start go on to it
        var wrong = new List<string>();
        Action<LogLevel, string> note = (level, line) =>
        {
            if (level == LogLevel.Error)
            {
                wrong.Add(line);
            }
        };
        Log.Written += note;
        var closed = new List<(string Path, WeakReference Window)>();
        foreach ((string path, Template template) in Template.All)
        {
            // Remembers where this template's errors begin, so that its path can be put in front
            // of them as a heading. A template without errors adds no line.
            int before = wrong.Count;
            closed.Add((path, OpenAndClose(template)));
            if (wrong.Count > before)
            {
                wrong.Insert(before, $"{path}:");
            }
        }
        // The event is static and would otherwise keep the handler and its list.
        Log.Written -= note;
        Walker.m_controlData.initialize(); // forgets the buttons that may claim touches, as with each zone
        // The second collection takes what was held until the finalizers had run.
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect();
        wrong.AddRange(closed.Where(static c => c.Window.IsAlive).Select(static c => $"{c.Path} stays in memory."));
        Assert.True(wrong.Count == 0, string.Join('\n', wrong));
        Assert.NotEmpty(closed);
    }

    /// <summary>
    /// Inlined, the local variable could live on in the caller's frame and keep the window alive,
    /// and the test would report a leak that is none.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference OpenAndClose(Template template)
    {
        Node window = template.Open(UiRoot.Current!.Node.Child("SafeArea")!);
        for (int i = 0; i < 3; i++)
        {
            FrameLoop.Run(1 / 30.0);
        }
        Scene.Destroy(window);
        FrameLoop.Run(1 / 30.0);
        FrameLoop.Run(1 / 30.0);
        return new WeakReference(window);
    }
}
