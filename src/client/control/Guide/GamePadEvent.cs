namespace yxMobile;

/// <summary>Runs actions when logical keys are pressed. Of a key's targets, the first that is shown and has an action takes the press.</summary>
[Spare]
public sealed class GamePadEvent : Behaviour
{
    public EventData[] m_eventList = [];

    private readonly MultiKeyInput m_multiKeyInput = new();

    protected override void Frame()
    {
        foreach (EventData entry in m_eventList)
        {
            if (entry.m_targetList.Length > 0 && m_multiKeyInput.oneCheckKey(entry.m_keyCode))
            {
                _ = Array.Exists(entry.m_targetList, static target => target.m_target?.Active != false && target.m_event.Run());
            }
        }
    }

    public sealed record EventData(DisplayKeyCode m_keyCode, TargetData[] m_targetList);

    /// <param name="m_target">The action counts only while this is active; null for always.</param>
    public sealed record TargetData(Node? m_target, Callbacks m_event);
}
