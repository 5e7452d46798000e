namespace yxMobile;

/// <summary>The player's own buttons.</summary>
public sealed partial class ShortcutManager2 : ITouchCheckMessage
{
    public bool touchCheck() => NotBuilt.Yet<bool>();

    public bool m_showInfoDispByRecvShortcutData;

    /// <summary>The skill was not cast: it can be used again.</summary>
    public void stopShortcutSkillRecast(int skillId) => NotBuilt.Yet();

    public void recvShortcutV2ListNotify(BinaryAdapter body) => NotBuilt.Yet();

    public void updateEmoteData() => NotBuilt.Yet();

    public void loadShortcutOne() => NotBuilt.Yet();

    /// <summary>Call when the lines that cool down have changed.</summary>
    public void updateSkillStatus() => NotBuilt.Yet();

    /// <returns>Its pallet and its slot; null when it is on none.</returns>
    public int[]? getShortcutSkill(int skillId) => NotBuilt.Yet<int[]?>();

    public void setShortcutSkillRecast(int palletNo, int no) => NotBuilt.Yet();

    public void setAutoShortcutSkill(int skillId) => NotBuilt.Yet();

    public void save(bool saveServerMode) => NotBuilt.Yet();

    private static ShortcutManager2? s_instance;

    public static ShortcutManager2 getInstance() => s_instance ??= new();

    public static void deleteInstance() => s_instance = null;

    public void create() => NotBuilt.Yet();

    public void enable(bool enable) => NotBuilt.Yet();

    public void update(float flameTime) => NotBuilt.Yet();

    public void draw(Graphics g) => NotBuilt.Yet();

    public void keyEventProceed(MultiKeyInput mkeyInp, int mCtrl) => NotBuilt.Yet();

    public SkillDataSet? getSkillDataSetFromSkillId(int skillId) => NotBuilt.Yet<SkillDataSet?>();
}
