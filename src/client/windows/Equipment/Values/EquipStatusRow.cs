using static yxMobile.PlayerDataSet;

namespace yxMobile;

/// <summary>A value of the status panel: what it is now, and what it would be with another item in the slot.</summary>
/// <param name="title">Number of its caption.</param>
/// <param name="least">Of a value that is a range: its lower end, which never moves.</param>
/// <param name="id">Of a value that items name.</param>
public sealed class EquipStatusRow(int title, Func<EquipStatusRow.Change, int> now, Func<EquipStatusRow.Change, int> after,
    Func<PlayerDataSet, int>? least = null, PlayerDataSet.StatusId id = PlayerDataSet.StatusId.NONE)
{
    public static readonly EquipStatusRow[] Main =
    [
        Of(19, StatusId.MAXHP), Of(20, StatusId.MAXMP), Of(3330, StatusId.ATK), Of(3331, StatusId.DEF), Of(3332, StatusId.MATK),
        new(3333, static change => change.Speed, static change => change.SpeedAfter),
        new(3166, static change => change.Status.GetAvoid(), static change => CalcStatusUtil.GetAVOID(change.Status, change.Old, change.New)),
        Of(3152, StatusId.STR), Of(3153, StatusId.VIT), Of(3157, StatusId.AGI), Of(3156, StatusId.DEX), Of(3154, StatusId.INT), Of(3155, StatusId.MND),
    ];

    public static readonly EquipStatusRow[] Detail =
    [
        new(3167, static change => change.Status.GetHit(), static change => CalcStatusUtil.GetHIT(change.Status, change.Old, change.New)),
        Of(3344, StatusId.CRITICAL_HIT_RATE),
        Range(3346, StatusId.CRITICAL_HIT_DMG_RATE, static me => me.GetPCritDmgRateMin(), static me => me.GetPCritDmgRateMax()),
        Of(3345, StatusId.CRITICAL_MAGIC_RATE),
        Range(3347, StatusId.CRITICAL_MAGIC_DMG_RATE, static me => me.GetMCritDmgRateMin(), static me => me.GetMCritDmgRateMax()),
        Of(3349, StatusId.CASTING_SPD),
        new(3163, static change => change.Status.GetHeal(), static change => CalcStatusUtil.GetHEAL(change.Status, change.Old, change.New)),
        Of(3348, StatusId.DEF_DMG_RATE), Of(3335, StatusId.GUARD),
        Range(3350, StatusId.GUARD_DMG_RATE, static me => me.GetGuardEffectMin(), static me => me.GetGuardEffectMax()),
    ];

    public static readonly EquipStatusRow[] Resistance =
    [
        Of(3359, StatusId.RST_CRITICAL), Of(3360, StatusId.RST_SLEEP), Of(3361, StatusId.RST_STUN), Of(3362, StatusId.RST_POISON),
        Of(3363, StatusId.RST_SILENCE), Of(3365, StatusId.RST_SNARE), Of(3364, StatusId.RST_ROOT), Of(3351, StatusId.RST_PHYSICAL),
        Of(3352, StatusId.RST_MAGIC), Of(3353, StatusId.RST_FIRE), Of(3355, StatusId.RST_WIND), Of(3354, StatusId.RST_WATER),
        Of(3356, StatusId.RST_EARTH), Of(3357, StatusId.RST_HOLY), Of(3358, StatusId.RST_DARK),
    ];

    public bool IsRange => least is not null;

    public StatusId Id => id;

    public string Title => Util.getGameMessage(title);

    public int Now(Change change) => now(change);

    public int After(Change change) => after(change);

    public string Text(PlayerDataSet status, int value) => least is null ? $"{value}" : $"{least(status)}～{value}";

    private static EquipStatusRow Of(int title, StatusId id) => new(title,
        change => change.Status.GetValue(id),
        change => CalcStatusUtil.GetStatusPreview(id, change.Status, change.Old, change.New), id: id);

    private static EquipStatusRow Range(int title, StatusId id, Func<PlayerDataSet, int> min, Func<PlayerDataSet, int> max) => new(title,
        change => max(change.Status),
        change => max(change.Status) + CalcStatusUtil.GetAllEquipParamDiff(change.Old, change.New, id, valueRate: 1),
        min);

    /// <summary>An item takes the place of another; either may be null.</summary>
    /// <param name="Delay">Of all that is worn now.</param>
    /// <param name="Buff">The part of the speed that does not come from equipment.</param>
    public sealed record Change(PlayerDataSet Status, ItemDataSet? Old, ItemDataSet? New, int Delay, int Buff)
    {
        public int Speed => Delay + Buff;

        public int SpeedAfter => Math.Max(0, Speed - PartOf(Old) + PartOf(New));

        private static int PartOf(ItemDataSet? item) => EquipWindowControlBase.WeaponDelay(item) + EquipWindowControlBase.SpeedTerms(item);
    }
}
