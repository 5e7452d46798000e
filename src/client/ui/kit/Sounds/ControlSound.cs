namespace Kit;

/// <summary>What a control sounds like: a step on it by keys or the mouse, and a click. Touches make no steps.</summary>
public sealed class ControlSound : GPadOnClickSE, ITouched
{
    private static double s_lastStep;

    void ITouched.OnHover(bool over)
    {
        // Rows that a wheel moves past a resting mouse are no steps, and a quick hand should not rattle.
        if (over && EventCamera.Scheme == Scheme.Mouse && RawInput.Wheel.Y == 0 && FrameTime.RealNow - s_lastStep > Times.BetweenSteps)
        {
            s_lastStep = FrameTime.RealNow;
            Play(CSEManager.JoyConSE.Cursor);
        }
    }
}
