/*
 * Answers the calls of IModeGameMainObserver and IBattleEffectObserver, and the questions about an
 * automatic skill or item, by handing straight on to NotBuilt.Yet. The methods with a result
 * return whatever its generic form gives for their type. No field is read or written in these
 * bodies, so they share no state and need no order of calls; an id or flag that comes back does
 * not show that a skill or item was picked.
 */
namespace yxMobile;

/// <summary>Uses skills and items by itself.</summary>
public sealed partial class CAutoSkill : IModeGameMainObserver, IBattleEffectObserver
{
    public void initialize() => NotBuilt.Yet();

    public void cleanup() => NotBuilt.Yet();

    public void proceed(float flameTime) => NotBuilt.Yet();

    public void exit() => NotBuilt.Yet();

    public void keyEventProceed(MultiKeyInput mkeyInp, int mCtrl) => NotBuilt.Yet();

    public void draw(Graphics g, int drawType, int dcFlags) => NotBuilt.Yet();

    public void changeBattleMode(bool battle) => NotBuilt.Yet();

    public void startDamageMeEffect(int attackGroupId, int attackCharaId) => NotBuilt.Yet();

    public void startDamageTgtEffect() => NotBuilt.Yet();

    /// <returns>The id of the item that suits the need best; 0 for none.</returns>
    public long findHpHealItem(int needHealValue, bool fromItemShortcut) => NotBuilt.Yet<long>();

    public long findMpHealItem(int needHealValue, bool fromItemShortcut) => NotBuilt.Yet<long>();

    public bool exeAutoSkill() => NotBuilt.Yet<bool>();

    public bool isActionSkill() => NotBuilt.Yet<bool>();

    public bool isActionSkill_Skill() => NotBuilt.Yet<bool>();

    public bool isActionSkill_Item() => NotBuilt.Yet<bool>();

    public int getActionSkill_SkillId() => NotBuilt.Yet<int>();

    public long getActionSkill_ItemId() => NotBuilt.Yet<long>();

    public void noticeAutoSkillResult() => NotBuilt.Yet();
}
