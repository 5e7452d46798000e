/*
 * Opens each template in Template.All under the controller scheme, lets it settle for four frames
 * and gathers the controls that KeyReach.Lost reports. The names are asserted together after the
 * loop, so one run shows the lost controls of all windows.
 */
using System.Runtime.CompilerServices;
using Engine;
using gameMainParts;
using Kit;
using Scenes.Checks;
using Widgets;
using WidgetTests;
using Xunit;
using yxMobile;

namespace ClientTests;

public sealed class ReachTests : Ui
{
    /// <summary>Covers every window from the day on which it is written.</summary>
    [Fact]
    public void Keys_reach_every_control_of_every_window()
    {
        using var game = new GameBench(); // windows of the running game show its state
        InstanceManager.getInstance().setInstance(new StageAdapter(), INSTANCEID.GAMEMODE_GAMEMAIN_STAGEADAPTER);
        // Template.All is read below, and the module's initialisers are what registers the
        // templates, so they have to run first.
        RuntimeHelpers.RunModuleConstructor(typeof(Skin).Module.ModuleHandle);
        Skin.Wear("ja");
        EventCamera.Scheme = Scheme.Controller;
        var wrong = new List<string>();
        int windows = 0;
        foreach ((string path, Template template) in Template.All)
        {
            Node root = template.Open(Root.Child("SafeArea")!);
            Frames(4, 0.1);
            // Guards against an empty pass: a window counts only if its focus scope is the top
            // one.
            windows += root.GetBelow<FocusScope>() is { IsTop: true } ? 1 : 0;
            wrong.AddRange(KeyReach.Lost().Select(control => $"{path}: {control.Name}"));
            Scene.Destroy(root);
            Frames(2);
        }
        Said.Clear();
        Assert.True(windows > 5, $"only {windows} windows take keys");
        Assert.True(wrong.Count == 0, string.Join('\n', wrong));
    }
}
