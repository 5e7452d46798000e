/*
 * Sends the player's actions to the server in a short form and an extended form with four 64-bit
 * parameters. The methods that take an action name ask the registered observers first and stop at
 * the first refusal; the NetOnly methods write the message without asking. Both forms draw their
 * numbers from the shared m_reqNo and add what the client knows of the target and the ground.
 * Afterwards the matching event tells listeners how it went. The order of the chained writes is
 * the layout of the message, so it must not change on one side alone.
 */
namespace yxMobile;

/// <summary>What the player does: attacks, skills, gestures and much else, each named by a group and a number in it.</summary>
public sealed partial class SendMessage
{
    private const int AssistGroup = 0x110000;
    private const int AssistFollow = 17, AssistAttack = 18;

    private readonly List<IActionCommandObserver> m_observer = [];
    private readonly List<IActionCommandExObserver> m_observerEx = [];

    /// <summary>
    /// The values are those the caller passed, not what was rounded for the message. A reqNo of 0
    /// goes with success false.
    /// </summary>
    public delegate void ActionCommandSendingNotifyDelegate(bool success, int reqNo, Vector3D pos, int jumpCounter, int groupActionId,
        int actionId, int actionParam, int targetGroup, int targetId);

    public delegate void ActionCommandExSendingNotifyDelegate(bool success, int reqNo, Vector3D pos, int jumpCounter, int groupActionId, int actionId,
        long actionParam1, long actionParam2, long actionParam3, long actionParam4, int targetGroup, int targetId, int camX, int camY, string exParam);

    /// <summary>After an action was sent, or could not be sent; then its number is 0.</summary>
    public event ActionCommandSendingNotifyDelegate? m_actionCommandSendingNotifyDelegate;

    /// <summary>
    /// Not raised when an observer refused or when isWriteOk was already false, as both return
    /// before anything is begun.
    /// </summary>
    public event ActionCommandExSendingNotifyDelegate? m_actionCommandExSendingNotifyDelegate;

    /// <summary>
    /// A null or an observer already in the list is ignored, so repeated registration does not lead
    /// to repeated questions.
    /// </summary>
    public void addObserver(IActionCommandObserver? obs) => AddOnce(m_observer, obs);

    public void addObserverEx(IActionCommandExObserver? obs) => AddOnce(m_observerEx, obs);

    /// <summary>On the present target.</summary>
    public bool clientActionCommandNotify(Vector3D pos, int jumpCounter, int groupActionId, int actionId, int actionParam, string actionName) =>
        clientActionCommandNotify(pos, jumpCounter, groupActionId, actionId, actionParam, actionName, Game.m_nowTargetGroup,
            Game.m_nowTargetId);

    /// <returns>False when the character cannot do it now, when an observer refuses, and when it could not be sent.</returns>
    public bool clientActionCommandNotify(Vector3D pos, int jumpCounter, int groupActionId, int actionId, int actionParam,
        string actionName, int targetGroup, int targetId)
    {
        // Only these two groups are checked with CanUse; actions of other groups go straight to
        // the observers.
        if (groupActionId is ActionGroup.Skill or ActionGroup.SkillOnTarget)
        {
            if (!CanUse(Game, actionId))
            {
                return false;
            }
        }
        // Asked in order of registration, and those behind a refusal hear nothing of the action.
        // An observer must not register another from in here: a foreach over a changed list throws
        // at its next step.
        foreach (IActionCommandObserver observer in m_observer)
        {
            if (!observer.clientActionCommandNotify(groupActionId, actionId, actionParam, actionName))
            {
                return false;
            }
        }
        return clientActionCommandNotifyNetOnly(pos, jumpCounter, groupActionId, actionId, actionParam, targetGroup, targetId);
    }

    /// <summary>Without asking anybody.</summary>
    public bool clientActionCommandNotifyNetOnly(Vector3D pos, int jumpCounter, int groupActionId, int actionId, int actionParam, int targetGroup, int targetId)
    {
        if (!Connection.isWriteOk())
        {
            return false;
        }
        // Only proposed here; m_reqNo takes it over below, once it is known whether the connection
        // accepted the message.
        int number = m_reqNo + 1;
        GameRequest request = Begin(CL_ACTION_COMMAND_NOTIFY).Int32(groupActionId).Int32(actionId).Int32(actionParam).Int32(targetGroup).Int32(targetId)
            .Place(pos).Byte(jumpCounter);
        // Place cuts coordinates to whole units, so Fraction sends the rest of the height: 12.75
        // in server scale goes out as 12 and 7500, and -12.75 as -12 and -7500.
        bool sent = Target(request, targetGroup, targetId).Time(currentClientTime).Int32(FrameDuration).Fraction(pos.getY()).Int32(FrameCount)
            .Ground(ReportGround(pos)).Int32(number).SendSurely();
        // The number is used up as soon as the message was opened, even if SendSurely then fails.
        // From 41, an opened message leaves 42; a refused one leaves 41, and the next attempt
        // proposes 42 again.
        m_reqNo = request.Open ? number : m_reqNo;
        m_actionCommandSendingNotifyDelegate?.Invoke(sent, sent ? number : 0, pos, jumpCounter, groupActionId, actionId, actionParam, targetGroup, targetId);
        return sent;
    }

    public bool clientActionCommandExNotify(Vector3D pos, int jumpCounter, int groupActionId, int actionId, int actionParam1,
        int actionParam2, int actionParam3, long actionParam4,
        int targetGroup, int targetId, int camX, int camY, string exParam, string actionName)
    {
        // A separate list from that of the short form: an observer that wants to judge both kinds
        // has to register with both.
        foreach (IActionCommandExObserver observer in m_observerEx)
        {
            if (!observer.clientActionCommandNotifyEx(groupActionId, actionId, actionParam1, actionParam2, actionParam3, actionParam4,
                targetGroup, targetId, exParam, actionName))
            {
                return false;
            }
        }
        return clientActionCommandExNotifyNetOnly(pos, jumpCounter, groupActionId, actionId, actionParam1, actionParam2, actionParam3,
            actionParam4, targetGroup, targetId, camX, camY, exParam);
    }

    /// <summary>Takes two numbers: listeners hear the first, the server the second.</summary>
    /// <param name="camX">How the player looks up and down, and around; degrees.</param>
    public bool clientActionCommandExNotifyNetOnly(Vector3D pos, int jumpCounter, int groupActionId, int actionId, long actionParam1,
        long actionParam2, long actionParam3, long actionParam4,
        int targetGroup, int targetId, int camX, int camY, string exParam)
    {
        if (!Connection.isWriteOk())
        {
            return false;
        }
        // With m_reqNo at 41, listeners hear 42, the message carries 43, and m_reqNo becomes 43,
        // so the next action of either form starts at 44.
        int number = m_reqNo + 1;
        // The camera angles keep only their low 16 bits and the jump counter its low 8.
        GameRequest request = Begin(CL_ACTION_COMMAND_EX_NOTIFY).Int32(groupActionId).Int32(actionId)
            .Int64(actionParam1).Int64(actionParam2).Int64(actionParam3).Int64(actionParam4).Int32(targetGroup).Int32(targetId)
            .Place(pos).Int16(camX).Int16(camY).Byte(jumpCounter).Byte((int)Connection.getNetType()).Text(exParam);
        // The frame duration stands behind the frame count here, while the short form writes it
        // before the height fraction. The two chains cannot simply be merged.
        bool sent = Target(request, targetGroup, targetId).Time(currentClientTime).Fraction(pos.getY()).Int32(FrameCount).Int32(FrameDuration)
            .Ground(ReportGround(pos)).Int32(number + 1).SendSurely();
        m_reqNo = request.Open ? number + 1 : m_reqNo;
        m_actionCommandExSendingNotifyDelegate?.Invoke(sent, sent ? number : 0, pos, jumpCounter, groupActionId, actionId,
            actionParam1, actionParam2, actionParam3, actionParam4, targetGroup, targetId, camX, camY, exParam);
        return sent;
    }

    /// <summary>
    /// Goes past the observers and sends 0 as the parameter. The target is the one given, which
    /// need not be the player's present target.
    /// </summary>
    public bool clientAssistTarget(Vector3D pos, int targetGroup, int targetId, bool isAssistAttack) =>
        clientActionCommandNotifyNetOnly(pos, Game.getJumpCounter(), AssistGroup, isAssistAttack ? AssistAttack : AssistFollow, 0,
            targetGroup, targetId);

    private static void AddOnce<T>(List<T> observers, T? added) where T : class
    {
        if (added is not null && !observers.Contains(added))
        {
            observers.Add(added);
        }
    }

    /// <summary>Where the target stands, as this client sees it.</summary>
    private GameRequest Target(GameRequest request, int group, int id)
    {
        (Vector3D Pos, float Rotate)? target = null;
        // An id of 0 means no target, so nothing is looked up.
        if (id != 0)
        {
            // The player's own character is read from the game state; others come from the object
            // list, and one that is not there counts as no target.
            target = group == GameDataSet.OBJECT_GROUP_PC && id == Game.m_myCharacterId ? (Game.m_myPos, Game.getRotate())
                : Objects.getChara(group, id) is { } other ? (other.m_nowPos, other.m_nowRotate)
                : null;
        }
        // Both branches write 13 bytes, a flag and three 32-bit fields, so the fields behind them
        // keep their place when there is no target. The height of the target is not sent.
        return target is { } t
            ? request.Byte(true).Length(t.Pos.getX()).Length(t.Pos.getZ()).Int32((int)t.Rotate)
            : request.Byte(false).Int32(0).Int32(0).Int32(0);
    }
}
