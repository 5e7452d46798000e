/*
 * Reports player actions and figures to the server: each entry point picks a group and packs its
 * values into numbers and url-encoded text, then Send adds position, target and camera.
 */
namespace yxMobile;

/// <summary>Tells the server what the player does in the world.</summary>
public sealed partial class UserActionLog
{
    private const int ActionGroup = 0x400000, KpiGroup = 0x410000;

    public void addUserActionLog(ActionType actionType, int param2, int param3, int param4, string memo)
    {
        // The loupe and camera buttons are reported only in the tutorial zone, other types in any
        // zone.
        if (actionType is not (ActionType.EASY_LOUPE_BTN or ActionType.EASY_CAMERA_BTN) || Game.m_zoneId == CAutoGreeting.TUTORIAL_ZONE_ID)
        {
            Send(ActionGroup, (int)actionType, param2, param3, param4, "memo=" + Utilzq3d.urlEncode($"{memo} actionType({actionType})"));
        }
    }

    /// <summary>
    /// Encoding each value separately keeps an &amp; inside memo from starting another parameter.
    /// </summary>
    public void addUserActionLogKpi(ActionKpiType actionKpiType, int param2, int param3, int param4, string paramS1, string memo) =>
        Send(KpiGroup, (int)actionKpiType, param2, param3, param4, $"memo={Utilzq3d.urlEncode(memo)}&paramS1={Utilzq3d.urlEncode(paramS1)}");

    public void addUserActionLogKpiBoxGacha(string gachaId, KpiBoxGacha kpiGacha, int resultCode) =>
        addUserActionLogKpi(ActionKpiType.BOXGACHA, (int)kpiGacha, resultCode, 0, gachaId, "");

    public void addUserActionLogKpiAppPurchase(ActionKpiType kpiType, int money, string locale)
    {
        // Any other type is dropped silently; money travels as param2, locale as paramS1.
        if (kpiType is ActionKpiType.APP_PURCHASE_MKX or ActionKpiType.APP_PURCHASE_MKORB)
        {
            addUserActionLogKpi(kpiType, money, 0, 0, locale, "");
        }
    }

    /// <summary>
    /// Game state is read during this call, so log before the action changes the target.
    /// </summary>
    private void Send(int group, int type, int param2, int param3, int param4, string text)
    {
        (int x, int y) = Game.CameraAngles;
        Requests.clientActionCommandExNotifyNetOnly(Game.m_myPos, Game.getJumpCounter(), group, 1, type, param2, param3, param4,
            Game.m_nowTargetGroup, Game.m_nowTargetId, x, y, text);
    }
}
