namespace yxMobile;

/// <summary>Marks at the edge of the screen that show where others are.</summary>
public sealed partial class CharaPosManager
{
    public void proceed(float flameTime) => NotBuilt.Yet();

    public void clear() => NotBuilt.Yet();

    public void renewCharaPosList(byte[] bytes, int length) => NotBuilt.Yet();

    public void deadChara(int groupId, int characterId) => NotBuilt.Yet();
}
