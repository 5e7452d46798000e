/*
 * Plays through the skill window in the running game by clicks and menu entries, then checks the
 * result in the client's own objects. The steps depend on their order: the one that opens the
 * slots stores the skill and its palette, and the later check and the cooldown wait read them. Row
 * picks a list entry by whether it can be used, and Open walks the menu to a window.
 */
using drawLib;
using Scenes.Menu;
using Scenes.Play;
using yxMobile;

namespace Scenes.Status;

/// <summary>From the menu: a skill goes on a shortcut and is used; then the passive skills.</summary>
public sealed class SkillListDemo : PlayDemo
{
    private const int LastSlot = 7;

    private SkillDataSet _skill = null!;

    /// <summary>The slots open at the palette on which the skill is already.</summary>
    private int _palette;

    protected override string Language => Sample.Language;

    protected override void Steps()
    {
        Act("the list", () =>
        {
            Play.OnServer(static me => me.SetLevel(15));
            Play.Until(() => Play.Game.m_myStatus.GetLevel() == 15);
            Play.Run(3);
            Open(MenuIds.SkillList);
        });
        Act("a skill that cannot be used is clicked", () =>
        {
            Play.Click(Row(usable: false).Node);
            Play.Run(0.2);
        });
        Check("the window stays", () => Play.Game.m_skillWindow.isOpenLayer());
        Act("the slots", () =>
        {
            VrSkillItem row = Row(usable: true);
            _skill = Play.Game.m_skillListView![row.Index];
            // Element 0 is the palette. The skill must already be on a shortcut here, or this line
            // throws.
            _palette = ShortcutManager2.getInstance().getShortcutSkill(_skill.m_id)![0];
            Play.Click(row.Node.FindBelow("Register")!);
            Play.Run(0.4);
        });
        Act("it is on the last slot", () =>
        {
            Play.Click(Playthrough.Find<ShortcutRegistWindow>()!.Node.FindBelow($"Slot{LastSlot}")!);
            Play.Run(0.4);
        });
        Check("the palette has it", () => ShortcutManager2.getInstance().getShortcutPalleteDate(_palette, LastSlot)?.m_id == _skill.m_id);
        Act("it cools down after its use", () =>
        {
            Play.Click(Row(usable: true).Node);
            // Waits for both the closed window and the running cooldown, so that the list opens
            // again while the skill is still cooling down.
            Play.Until(() => !Play.Game.m_skillWindow.isOpenLayer() && !Play.Game.checkSkillDowntime(_skill.m_id), seconds: 10);
            Open(MenuIds.SkillList);
        });
        Act("the passive skills", () =>
        {
            Play.BackToField();
            Open(MenuIds.PassiveSkills);
            Play.Until(static () => Playthrough.Find<PassiveListItem>() is not null, seconds: 10);
            Play.Run(0.2);
        });
        Act("a refusal", () =>
        {
            Play.BackToField();
            // With a silent server no answer competes with the -1 that is handed to the window
            // below.
            Play.World.Faults.Silent = true;
            Open(MenuIds.PassiveSkills);
            Play.Game.m_passiveWindow.SetCommunicateResult(-1);
            Play.Run(0.2);
        });
    }

    private static VrSkillItem Row(bool usable)
    {
        List<VrSkillItem> rows = [];
        Playthrough.Find<SkillWindowControl>()!.Node.CollectBelow(rows);
        // The comparison reads from the left: an empty status text means usable, and that result
        // must equal the argument. If no row fits, MinBy gives null and the caller fails on it.
        return rows.Where(row => CSkillWindow.updateSkillStatus(row.Index).Length == 0 == usable).MinBy(static row => row.Index)!;
    }

    private void Open(int entry)
    {
        Play.OpenMenu();
        Play.ClickEntry(MenuIds.Character);
        Play.ClickEntry(entry);
        Play.Run(0.3);
    }
}
