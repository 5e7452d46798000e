namespace gameMainParts;

/// <summary>Attacks and their effects.</summary>
public sealed partial class AttackKeepAndEffect : IModeGameMainObserver, IActionCommandObserver, IActionCommandExObserver, IGameOptionObserver, IDrawObjectObserver
{
    /// <summary>The battle music is chosen anew at the next check.</summary>
    public bool m_startBattleMusicFlag = true;

    public bool m_bMyCharaNamePlateShow;

    public void initialize(int effectCacheMax) => NotBuilt.Yet();

    public void registerRecvMessage(RecvMessage rm) => NotBuilt.Yet();

    public void onApplicationQuit() => NotBuilt.Yet();

    /// <summary>The fight is over.</summary>
    public void stopAutoAttack() => NotBuilt.Yet();

    public void stopAutoRun()
    {
        Services.Get<GameDataSet>(INSTANCEID.GAMEDATASET).m_autoRunMode = GameDataSet.AUTORUNMODE_NONE;
        Services.Find<MyCharacterController>(INSTANCEID.GAMEMODE_GAMEMAIN_MYCHARACTERMOVE)?.resetAutoRun();
    }

    public bool overwriteStartEffect3D_CLType(int type, int groupId, int characterId, int ms) => NotBuilt.Yet<bool>();

    public void cleanup() => NotBuilt.Yet();

    public void proceed(float flameTime) => NotBuilt.Yet();

    public void exit() => NotBuilt.Yet();

    public void keyEventProceed(MultiKeyInput mkeyInp, int mCtrl) => NotBuilt.Yet();

    public void draw(Graphics g, int drawType, int dcFlags) => NotBuilt.Yet();

    public void optionUpdated()
    {
        if (Services.Find<GameOptionDataSet>(INSTANCEID.GAMEOPTIONDATASET) is { } options)
        {
            options.applySound();
            Services.Find<DrawObjectManager>(INSTANCEID.DRAWOBJECT_MANAGER)?.TakeOptions(options);
        }
        NotBuilt.Yet();
    }

    public void createNotify(DrawObjectManagerObject dobj) => NotBuilt.Yet();

    public void updateNotify(DrawObjectManagerObject dobj) => NotBuilt.Yet();

    public void deleteNotify(DrawObjectManagerObject dobj) => NotBuilt.Yet();

    /// <summary>Of one that is hit.</summary>
    public bool isDamageMotionNum(int motionNum) => NotBuilt.Yet<bool>();

    /// <param name="pos">Null for where it stands.</param>
    /// <param name="needCharacterCreate">Makes a character that is not shown yet.</param>
    public void startCharacterMotion(int characterGroupId, int characterId, int motionNum, Vector3D? pos, int rotate, GameDataSet.MotionNotifyFlag motionNotifyFlags,
        GameDataSet.MotionFromType motionFromType, bool needCharacterCreate, PlaySE_ID castSoundEffectId, int vEffectId, int vEffectScale, PlaySE_ID forceSoundEffectId) => NotBuilt.Yet();

    /// <returns>False when there is no such effect.</returns>
    public bool stopEffect3D_CLType(int clEffectType, int characterGroupId, int characterId) => NotBuilt.Yet<bool>();

    public void startAutoAttack(bool isFirstAutoAttack) => NotBuilt.Yet();

    /// <summary>Starts or stops the effects of a full gauge and of the wait for a combo.</summary>
    public void updateNotify(int groupId, int characterId, bool isChargeMax, bool isComboWait) => NotBuilt.Yet();

    /// <summary>One line on the screen, for <paramref name="time"/> milliseconds.</summary>
    public void setDispText(string text, int r, int g, int b, int time, bool bFlag) => NotBuilt.Yet();

    public void startEffect3D(int effectId, int effectScale, PlaySE_ID soundEffectId, int characterGroupId, int characterId, int timer) => NotBuilt.Yet();

    /// <summary>The zone's effects, from a section of its data.</summary>
    public bool recvVEffectDataFromByte(byte[] bytes, int size, int offset)
    {
        NotBuilt.Yet();
        return true;
    }

    public bool recvVEffectIdFromByte(byte[] bytes, int size, int offset)
    {
        NotBuilt.Yet();
        return true;
    }

    public bool isEnable3DNameBillboard() => NotBuilt.Yet<bool>();

    public CharacterNameBB? getCharacterNameBB(int characterGroupId, int characterId) => NotBuilt.Yet<CharacterNameBB?>();

    public void startAutoRun(int mode) => Services.Get<GameDataSet>(INSTANCEID.GAMEDATASET).m_autoRunMode = mode;

    public void battleMusicProceed() => NotBuilt.Yet();

    public void initSkillStackData() => NotBuilt.Yet();

    public void setDispNameMyChara(bool disp) => NotBuilt.Yet();

    public int getSkillStackId() => NotBuilt.Yet<int>();

    /// <summary>Players are named by their ids on their platforms.</summary>
    public bool m_bPlayerViewIdShow;
}
