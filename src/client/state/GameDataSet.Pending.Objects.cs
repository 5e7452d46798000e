namespace yxMobile;

public sealed partial class GameDataSet
{
    public enum PvpPlayerType { NONE = 0, AUDIENCE = 1, PVP = 2, TEAM = 4 }

    public int m_eventCameraId;

    public bool isShowCharacter(int groupId, int characterId) => NotBuilt.Yet<bool>();

    public bool isPartyMember(int characterId) => NotBuilt.Yet<bool>();

    public bool isPvpZone() => NotBuilt.Yet<bool>();

    public bool isWalking() => NotBuilt.Yet<bool>();
}
