namespace yxMobile;

/// <summary>How far the character is with the screens that the server has it guided through. Only the server changes it.</summary>
public sealed class TutorialStatusData
{
    /// <summary>At most one entry for each type.</summary>
    public readonly Dictionary<Type, StatusData> m_statusMap = [];

    public enum Type
    {
        NONE, STAT_ALLOCATION, SKILL_TREE
    }

    public enum State
    {
        NONE = 0, FINISHED = 100
    }

    /// <returns>Null when the message is cut.</returns>
    public static TutorialStatusData? recvTutorialStatusListNotify(BinaryAdapter reader)
    {
        reader.skipInt32();
        if (reader.ReadList(reader.readInt16(), static body => new StatusData((Type)body.readInt16(), (State)body.readInt8())) is not { } entries)
        {
            return null;
        }
        var status = new TutorialStatusData();
        Array.ForEach(entries, entry => status.setState(entry.m_type, entry.m_state));
        return status;
    }

    public void clear() => m_statusMap.Clear();

    public State getState(Type type) => m_statusMap.TryGetValue(type, out StatusData? entry) ? entry.m_state : State.NONE;

    public bool isFinished(Type type) => getState(type) == State.FINISHED;

    public void setState(Type type, State state) => m_statusMap[type] = new(type, state);

    public sealed record StatusData(Type m_type, State m_state);
}
