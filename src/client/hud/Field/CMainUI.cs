namespace gameMainParts;

/// <summary>The main screen.</summary>
public sealed partial class CMainUI : ITouchCheckMessage, IModeGameMainObserver, IBattleEffectObserver
{
    /// <summary>The easy pad's camera button and its drag handles. The main screen binds none of them, so they stay null.</summary>
    public Node? m_cameraButton;

    public DragHandle? m_cameraDrag, m_zoomDrag;

    /// <summary>Keys go to the main screen.</summary>
    public bool m_mainScreenHUDFocus;
    public ShortcutManager2 m_shortcutManager2 = new();

    public void initialize() => NotBuilt.Yet();

    public bool touchCheck() => NotBuilt.Yet<bool>();

    public bool isPushing() => NotBuilt.Yet<bool>();

    public void freeChatIconEnable(bool enable) => NotBuilt.Yet();

    public void expBarFlag(bool show) => NotBuilt.Yet();

    public bool isChatModeIconShown => NotBuilt.Yet<bool>();

    public void cleanup() => NotBuilt.Yet();

    public void proceed(float flameTime) => NotBuilt.Yet();

    public void exit() => NotBuilt.Yet();

    public void keyEventProceed(MultiKeyInput mkeyInp, int mCtrl) => NotBuilt.Yet();

    public void draw(Graphics g, int drawType, int dcFlags) => NotBuilt.Yet();

    public void changeBattleMode(bool battle) => NotBuilt.Yet();

    public void startDamageMeEffect(int attackGroupId, int attackCharaId) => NotBuilt.Yet();

    public void startDamageTgtEffect() => NotBuilt.Yet();

    /// <summary>Marks a member of the party as helping against a target.</summary>
    public void setAssistData(int memberId, int targetGroupId, int targetId) => NotBuilt.Yet();

    public void Enable(bool enable) => NotBuilt.Yet();

    /// <param name="iconId">-1 for none.</param>
    public void addOneLineLogNotify(string oneLineLogMsg, int type, int iconId) => NotBuilt.Yet();

    public void startStatusUpEffect() => NotBuilt.Yet();

    public bool IsCameraDrag => m_cameraDrag?.IsDrag == true;

    public bool IsZoomDrag => m_zoomDrag?.IsDrag == true;

    public void SetMainScreenShowMode(GameMenu.MainScreenShowMode mode) => NotBuilt.Yet();

    public bool isChatModeIconEnable() => NotBuilt.Yet<bool>();

    public void addItemLogList(string text, ItemDataSet.RareNameId rarity, bool isTreasureBox, int extraEffect) => NotBuilt.Yet();
}
