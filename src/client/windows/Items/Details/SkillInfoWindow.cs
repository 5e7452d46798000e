/*
 * Fills the parts laid out by ItemSkillInfoWindow with the data of one skill. Register makes the
 * dialog available in Template under Path; Init then has to be called to give it a skill and the
 * action to run after closing.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>Tells the skill that an item gives.</summary>
public sealed class SkillInfoWindow : ItemSkillInfoWindow
{
    public const string Path = "_Common/SkillInfoWindow";

    private Action? _finished;

    private SkillInfoWindow(Node root) : base(root) => m_CloseBtn.OnClick.Add(OnClickedCloseButton);

    public void Init(int skillId, Action? finished)
    {
        _finished = finished;
        // The item skills are searched only when the general lookup finds nothing. An unknown id
        // ends in a blank skill with a "nothing" name, so the lines below never meet null.
        SkillDataSet skill = Game.getSkillDataSetFromAll(skillId) ?? Game.m_ItemSkillList?.FirstOrDefault(one => one.m_id == skillId)
            ?? new() { m_name = Texts.MES_INDEX_COMMON_NOTHING_STR };
        m_iconThumbnail.Show(GuiImage.getItemIconSpriteName(skill.IconImageNo));
        m_SkillName.Text = skill.getName();
        m_SkillType.Text = Texts.BAG_SKILL;
        m_SkillProperties.Text = $"{skill.getTotalNeedMana(Game.m_myStatus.m_nMaxMana)}";
        m_BurstCnt.Text = $"{skill.m_needEp}";
        m_CastTime.Text = Seconds(skill.m_castingTime);
        m_CoolTime.Text = Seconds(skill.m_downTime);
        m_DetailText.Text = FormatTextCodeToUICode.ConvertToUICode(skill.getSkillInfo());
    }

    public void OnClickedCloseButton()
    {
        Scene.Destroy(Node);
        _finished?.Invoke();
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new SkillInfoWindow(root)));

    /// <summary>
    /// At most one decimal is kept: 1500 gives 1.5 and 2000 gives 2, each followed by the unit.
    /// </summary>
    private static string Seconds(int milliseconds) => $"{milliseconds / 1000f:0.#}{Texts.MES_INDEX_SP_01497}";
}
