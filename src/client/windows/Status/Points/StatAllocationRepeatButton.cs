namespace yxMobile;

/// <summary>Clicks its own node again and again while it is held. The ordinary click on release comes too.</summary>
public sealed class StatAllocationRepeatButton : Behaviour
{
    /// <summary>Seconds of real time: to the first repeated click, and between those.</summary>
    public float interval1st = 0.5f, interval2nd = 0.15f;

    private bool mIsPressed;
    private double mNextClick;

    public void OnPress(bool isPressed)
    {
        mIsPressed = isPressed;
        mNextClick = FrameTime.RealNow + interval1st;
    }

    /// <summary>A hidden button does not hear that it was let go.</summary>
    protected override void TurnedOff() => mIsPressed = false;

    protected override void Frame()
    {
        if (mIsPressed && FrameTime.RealNow > mNextClick)
        {
            mNextClick = FrameTime.RealNow + interval2nd;
            DisplayKeyToOnClick.Click(Node);
        }
    }
}
