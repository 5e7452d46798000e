using static yxMobile.PlayerDataSet;

namespace yxMobile;

/// <summary>How the equipment changes the time between two blows.</summary>
public abstract partial class EquipWindowControlBase
{
    private const int UsualSpeed = 100;

    /// <summary>What effects, reinforcement and a potential of the item add to the speed.</summary>
    public static int SpeedTerms(ItemDataSet? item) => CalcStatusUtil.GetEquipEffectParam(item, StatusId.ATK_R_SPD)
        + CalcStatusUtil.GetEquipReinforceExtParam(item, StatusId.ATK_R_SPD) + CalcStatusUtil.GetEquipPotentialParam(item, StatusId.ATK_R_SPD);

    /// <summary>A broken weapon does not slow.</summary>
    public static int WeaponDelay(ItemDataSet? item) => item is null || item.isBroken() ? 0 : item.nEquipWeaponDelay;

    /// <returns>The equipment, then the dress-up items; null for an empty slot.</returns>
    public ItemDataSet?[] GetEquipListAll() => [.. m_equipTopControl.getEquipList(isDressUp: false), .. m_equipTopControl.getEquipList(isDressUp: true)];

    /// <summary>The delay of the equipped weapon, and what other equipment changes about it.</summary>
    public int GetEquipedWeaponDelay() => Math.Max(0, GetEquipListAll().Sum(static item => SpeedTerms(item) + WeaponDelay(item)));

    /// <summary>What of the speed does not come from equipment.</summary>
    public int GetBuffWeaponDelay() => Math.Max(0, Game.m_myStatus.atkRSpeed - GetEquipListAll().Sum(SpeedTerms) - UsualSpeed);
}
