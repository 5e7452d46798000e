using yxMobile;

namespace Scenes.Toolkit;

/// <summary>Hands keys and pads on to the game's logical keys, as its root object does.</summary>
public sealed class LogicalKeys : Behaviour
{
    private readonly Launcher _launcher = new();

    protected override int StepOrder => -1000;

    protected override void Created() => InputPoller.RegisterToolkitCameraEvent();

    protected override void Frame()
    {
        _launcher.postProcessEvent();
        _launcher.processEvent();
    }
}
