/*
 * Decides for each action command whether it goes on to the server, and does the client's own part
 * of the work. The short overloads add the player's position and jump counter and call the long
 * ones, which choose a handler by group. A plain command that no named group takes is tried as one
 * without effect, as a window, as a game master tool and at last as a prompt for a value. Extended
 * commands take a shorter path of their own. The request number of a skill is kept only after
 * SetRecvActionCommandSendingNotify has subscribed the handlers.
 */
namespace gameMainParts;

/// <summary>Sees every action command before it is sent. A handler answers true to let it go on to the server, false to consume it.</summary>
public sealed partial class AttackKeepAndEffect : IActionCommandObserver, IActionCommandExObserver
{
    private const bool Passes = true, Consumed = false;

    /// <summary>
    /// Set at the first subscription and not cleared here, so a later call adds nothing, even with
    /// another SendMessage. Without it, a second call with the same one would run the handlers
    /// twice for a command.
    /// </summary>
    private bool m_initializeActionCommandSendingNotify;

    public void SetRecvActionCommandSendingNotify(SendMessage sendMessage)
    {
        if (!m_initializeActionCommandSendingNotify)
        {
            m_initializeActionCommandSendingNotify = true;
            sendMessage.m_actionCommandSendingNotifyDelegate += OnActionCommandSendingNotify;
            sendMessage.m_actionCommandExSendingNotifyDelegate += OnActionCommandExSendingNotify;
        }
    }

    public bool clientActionCommandNotify(int actionGroupId, int actionId, int actionParam, string actionName)
    {
        return clientActionCommandNotify(Game.m_myPos, Game.getJumpCounter(), actionGroupId, actionId, actionParam, actionName,
            Game.m_nowTargetGroup, Game.m_nowTargetId);
    }

    /// <summary>
    /// The first arm that fits wins, so the named groups come before the general ones. The guard
    /// with OpenWindowOf does work as well as test: when it answers true, the command ends as
    /// consumed. NotifyGameMasterTool answers null for a group it does not know, and only then does
    /// notifyCommonCommand run; a false is a real answer and stops there.
    /// </summary>
    public bool clientActionCommandNotify(Vector3D pos, int jumpCounter, int actionGroupId, int actionId, int actionParam, string actionName,
        int targetGroup, int targetId) => actionGroupId switch
        {
            ActionGroup.Skill or ActionGroup.SkillOnTarget or ActionGroup.SkillCancel =>
                notifySkillUse(new(pos, jumpCounter, actionGroupId, actionId, actionParam, targetGroup, targetId), actionName),
            ActionGroup.PartyRelation => notifyPartyRelation(actionId),
            ActionGroup.OthersStatus => notifyGetStatusAnotherPlayer(actionParam),
            ActionGroup.PlayerSearch => notifyPlayerSearchWindow(actionId),
            ActionGroup.AttackMode => notifyAttackMode(actionId, actionParam),
            ActionGroup.Sound => notifySoundSetting(actionId),
            ActionGroup.NameDisplay => notifyNameplateDisp(actionId),
            ActionGroup.CharacterLimit => NotifyCharacterLimit(actionId, actionParam),
            ActionGroup.Chat => notifyChatWindow(actionId, actionParam),
            ActionGroup.Options => notifyOption(),
            ActionGroup.ServerSetting => Passes,
            ActionGroup.ChatUI => notifyChatUI(actionParam),
            ActionGroup.PickLiving => notifySelectTargetPCNPC_alive(actionId, actionParam),
            ActionGroup.PickDead => notifySelectTargetPCNPC_dead(actionId, actionParam),
            ActionGroup.PickMonster => notifySelectTargetMONSTER_alive(actionId, actionParam),
            _ when IsWithoutEffect(actionGroupId) || OpenWindowOf(actionGroupId, actionParam) => Consumed,
            _ => NotifyGameMasterTool(actionGroupId, actionId, actionParam) ?? notifyCommonCommand(actionGroupId, actionId),
        };

    public bool clientActionCommandNotifyEx(int actionGroupId, int actionId, int actionParam1, int actionParam2, int actionParam3, long actionParam4,
        int targetGroup, int targetId, string exParam, string actionName) =>
        clientActionCommandNotifyEx(Game.m_myPos, Game.getJumpCounter(), actionGroupId, actionId, actionParam1, actionParam2, actionParam3,
            actionParam4, targetGroup, targetId, exParam, actionName);

    public bool clientActionCommandNotifyEx(Vector3D pos, int jumpCounter, int actionGroupId, int actionId, int actionParam1, int actionParam2,
        int actionParam3, long actionParam4, int targetGroup, int targetId, string exParam, string actionName)
    {
        const int retired = 0x20110C00;
        // The menu level arrives here as text from the prompt that NotifyGameMasterTool opens
        // under the same group. It is handled as a ServerCommand, and the handler's own answer is
        // not used, since the return below holds the command back anyway.
        if (actionGroupId == MenuLevelGroup)
        {
            notifyGMSetMenuLevel(pos, jumpCounter, ActionGroup.ServerCommand, actionId, actionParam1, actionParam2, actionParam3, actionParam4,
                targetGroup, targetId, exParam, actionName);
        }
        else if (actionGroupId == GMInfoDialogTestWindow.TextGroup && Game.isMyPermissionDev)
        {
            GMInfoDialogTestWindow.StartDialog(exParam);
        }
        // These three groups are held back whatever happened above, so a dialog text from someone
        // who is no developer is dropped and not sent.
        return actionGroupId is not (MenuLevelGroup or GMInfoDialogTestWindow.TextGroup or retired);
    }

    /// <summary>The server names this number when it refuses the cast.</summary>
    private static void OnActionCommandSendingNotify(bool success, int reqNo, Vector3D pos, int jumpCounter, int groupActionId, int actionId,
        int actionParam, int targetGroup, int targetId)
    {
        // The range takes in Skill, SkillCancel and the numbers between them, so it depends on the
        // order of these constants.
        if (groupActionId is >= ActionGroup.Skill and <= ActionGroup.SkillCancel)
        {
            // A failed send stores 0, so that the number of an earlier cast does not stay behind.
            Game.setSkillCastingReqNo(success ? reqNo : 0);
        }
    }

    private static void OnActionCommandExSendingNotify(bool success, int reqNo, Vector3D pos, int jumpCounter, int groupActionId, int actionId,
        long actionParam1, long actionParam2, long actionParam3, long actionParam4, int targetGroup, int targetId, int camX, int camY, string exParam)
    {
    }

    /// <summary>Groups that menus may still name, but that neither the client nor the server acts on.</summary>
    private static bool IsWithoutEffect(int group) =>
        group is 0x100504 or 0x100a00 or 0x100a01 or 0x100d10 or 0x101000 or 0x101100 or 0x103000 or 0x20100100 or 0x20101200;

    /// <summary>A tool without a handler of its own asks for a value, which goes to the server under the same action.</summary>
    private static bool notifyCommonCommand(int group, int action)
    {
        // The mask keeps the first and the third hex digit of a group, so 0x20312345 and
        // 0x2A300001 both come out as 0x20300000. It needs unchecked because 0xF0F00000 is larger
        // than the highest int.
        const int firstTool = 0x20000000, lastTool = 0x2FFFFFFF, kindMask = unchecked((int)0xF0F00000);
        const int unsignedNumber = 0x20600000, oneLine = 0x20400000, severalLines = 0x20300000;
        const int valuesGroup = 0x20100700, largeValueAction = 170;
        if (group is < firstTool or > lastTool)
        {
            return Passes;
        }
        int kind = group & kindMask;
        // Group 0x20100700 masks to 0x20100000, which is not the unsigned kind, so its action 170
        // has to be named separately.
        bool isUnsigned = kind == unsignedNumber || (group == valuesGroup && action == largeValueAction);
        // The prompt is given ServerCommand in place of the group, so the action alone identifies
        // the tool from here on. The two text kinds go out as extended commands, because the
        // parameter of a plain one is an int.
        Game.m_ActionParamInput.start(ActionGroup.ServerCommand, action, hexMode: false, placeHolderText: "", multiLine: kind == severalLines,
            forceSubmit: false, sendActEx: kind is oneLine or severalLines, uintMode: isUnsigned);
        return Consumed;
    }

    private bool notifySoundSetting(int actionId)
    {
        const int musicOn = 1, musicOff = 2;
        if (actionId is musicOn or musicOff)
        {
            setEnableBgm(actionId == musicOn);
        }
        else if (actionId switch { 4 => 100, 8 => 70, 15 => 50, 16 => 30, 32 => 0, _ => -1 } is >= 0 and var volume)
        {
            // An unknown id gives -1, which fails the test and leaves the volume alone; id 32
            // gives 0, which passes it and sets the volume to 0.
            setBgmVolume(volume);
        }
        return Passes;
    }

    private bool notifyNameplateDisp(int actionId)
    {
        const int showPlayers = 1, hidePlayers = 2, showMonsters = 4, hideMonsters = 7;
        if (actionId is showPlayers or hidePlayers)
        {
            setDispNamePC(actionId == showPlayers);
        }
        else if (actionId is showMonsters or hideMonsters)
        {
            setDispNameMonster(actionId == showMonsters);
        }
        return Passes;
    }

    private bool NotifyCharacterLimit(int actionId, int most)
    {
        const int set = 1;
        if (actionId == set)
        {
            setCharaCreateMax(most);
        }
        return Passes;
    }

    private static bool notifySelectTargetPCNPC_alive(int actionId, int actionParam) =>
        PickTarget("PC、NPC", actionId, actionParam, GameDataSet.OBJECT_GROUP_PC | GameDataSet.OBJECT_GROUP_NPC, GameDataSet.SKILLTGT_TYPE_PC);

    /// <summary>Who is dead revives themselves without a choice.</summary>
    private static bool notifySelectTargetPCNPC_dead(int actionId, int actionParam)
    {
        const int revive = 14;
        if (actionId == revive && Game.isMyDead())
        {
            // The request goes as ServerCommand with 0 for target group and id. The command itself
            // is then consumed, or it would follow as a second one under its own group.
            Requests.clientActionCommandNotifyNetOnly(Game.m_myPos, Game.getJumpCounter(), ActionGroup.ServerCommand, revive, actionParam, 0, 0);
            return Consumed;
        }
        return PickTarget("PC、NPC(死体)", actionId, actionParam, GameDataSet.OBJECT_GROUP_PC | GameDataSet.OBJECT_GROUP_NPC,
            GameDataSet.SKILLTGT_TYPE_DEAD_PC);
    }

    private static bool notifySelectTargetMONSTER_alive(int actionId, int actionParam) =>
        PickTarget("MONSTER", actionId, actionParam, GameDataSet.OBJECT_GROUP_MONSTER, GameDataSet.SKILLTGT_TYPE_MONSTER);

    /// <summary>
    /// Holds the command back and gives the window the same action and parameter to go with the
    /// target. The target type serves twice: it is handed over as it is, and the check for living
    /// or dead targets is derived from it, so the two PC and NPC variants differ here only in that
    /// type and the caption.
    /// </summary>
    private static bool PickTarget(string caption, int actionId, int actionParam, int groups, int targetType)
    {
        const float range = 1200;
        Game.openCommandSubTargetSelectWindow(caption, ActionGroup.ServerCommand, actionId, actionParam, groups,
            GameDataSet.makeCheckAliveFromSkillTargetType(targetType), range, targetType, checkNoTouch: false);
        return Consumed;
    }
}
