using System.Globalization;

namespace gameMainParts;

/// <summary>Turns what the server tells of a fight into what the player sees and hears. Each folder here holds one of its subjects. Main thread.</summary>
public sealed partial class AttackKeepAndEffect : IModeGameMainObserver
{
    private const int Player = GameDataSet.OBJECT_GROUP_PC, Monster = GameDataSet.OBJECT_GROUP_MONSTER, Npc = GameDataSet.OBJECT_GROUP_NPC;
    private const int DrawType3D = 0;

    private bool IsCutscenePlaying => Cutscenes.IsPlaying();

    /// <param name="effectCacheMax">How many models of finished effects are kept.</param>
    public void initialize(int effectCacheMax) =>
        m_modelCache = new(effectCacheMax, DrawObjectManager.CacheLifeLimit, useDelayDelete: false, Util.isPoorMemoryTerminal());

    public void cleanup()
    {
        m_effect3DList?.destroy();
        m_effect3DList = new(Game.IsSwitchedOn(DeveloperSwitches.ManyCharacters) ? EFFECT3D_SMARTPHONE_MAX : EFFECT3D_MAX);
        m_modelCache?.destroy();

        m_linkCharactersTransform = Scene.Find(LinkModel.RootName);
        m_charaNameBBList = ZQUITools.FindComponent<CharacterNameBBList>(nameof(CharacterNameBBList));
        m_effectBulletList = ZQUITools.FindComponent<EffectBulletList>(nameof(EffectBulletList));
        m_charaNameBBList?.AddCharacterNameBB(Player, Game.m_myCharacterId, enableAttackTo: false, "", "", "", "", isShowNameBBFixedSize());
        m_effectBulletList?.InitBulletList();
    }

    public void proceed(float flameTime)
    {
        updateDamageObject();
        proceedEffect3D(flameTime);
        updateWaitingEffect(flameTime);
    }

    public void keyEventProceed(MultiKeyInput mkeyInp, int mCtrl)
    {
    }

    public void draw(Graphics g, int drawType, int dcFlags)
    {
        if (drawType == DrawType3D)
        {
            drawEffect3D(dcFlags);
            draw3DCharacterNameBillboard(dcFlags);
        }
    }

    public void exit()
    {
        m_effect3DList?.destroy();
        m_effect3DList = null;
        m_modelCache?.destroy();
        if (m_charaNameBBList.Live())
        {
            m_charaNameBBList.ClearList();
        }
        m_charaNameBBList = null;
        m_linkCharactersTransform = null;
    }

    public void onApplicationQuit()
    {
    }

    /// <summary>A system line in the chat log. The time and the flag mean nothing.</summary>
    public void setDispText(string text, int r, int g, int b, int time, bool bFlag) =>
        Game.addSystemMessage(text, r, g, b, 255);

    public void startAutoRun(int mode) => Game.setAutoRunMode(mode);

    public void stopAutoRun()
    {
        startAutoRun(GameDataSet.AUTORUNMODE_NONE);
        Walker.resetAutoRun();
    }

    /// <summary>A game master's command.</summary>
    /// <param name="actionParam">Thousandths of the usual speed.</param>
    /// <returns>False: the command does not go to the server.</returns>
    public bool setGMMoveSpeedRate(int actionId, int actionParam)
    {
        float rate = actionParam / 1000f;
        Walker.setGMMoveSpeedRate(rate);
        setDispText($"移動速度倍率を {rate.ToString(CultureInfo.InvariantCulture)}倍 へ変更しました。", 255, 255, 0, time: 0, bFlag: false);
        Game.m_userActionLog.addUserActionLog(UserActionLog.ActionType.MOVE_SPEED_RATE, actionParam, (int)(rate * 1000), 0, "");
        return false;
    }

    /// <returns>The character's own vector, not a copy; null when it is not there.</returns>
    public Vector3D? getCharacterPos(int group, int id) => IsMe(group, id) ? Game.m_myPos : Objects.getChara(group, id)?.m_nowPos;

    /// <returns>Degrees.</returns>
    public float getCharacterRotate(int group, int id) => IsMe(group, id) ? Game.getRotate() : Objects.getChara(group, id)?.m_nowRotate ?? 0;

    private bool IsMe(int group, int id) => group == Player && id == Game.m_myCharacterId;

    private static bool IsCutscene(int dcFlags) =>
        (dcFlags & (IModeGameMainObserverDCF.DCF_CUTSCENE | IModeGameMainObserverDCF.DCF_CUTSCENE_FADE)) != 0;
}
