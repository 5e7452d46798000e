namespace yxMobile;

/// <summary>How far the player is in learning to draw.</summary>
public sealed partial class GachaTutorialStatus
{
    public enum State
    {
        GACHA_ERROR = -1, NONE = 0, START = 10, WAIT = 20, PLAYED = 30, FINISHED = 100, FINISHED2 = 101
    }

    private State m_state;

    public State getState() => m_state;

    public void setState(State state) => m_state = state;

    public void clear() => m_state = State.NONE;
}
