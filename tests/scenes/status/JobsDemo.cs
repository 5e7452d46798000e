/*
 * Changes a fighter into a wizard through the class window, carries a skill over and then checks
 * that a cleric has not got it. Window shows the classes and Skills the slots for skills taken
 * along; the Click overloads reach the buttons and rows in them. Class changes are decided on the
 * server, so the steps wait there first and for the client after.
 */
using drawLib;
using Scenes.Menu;
using Scenes.Play;
using yxMobile;

namespace Scenes.Status;

/// <summary>A fighter becomes a wizard after sitting still, and takes a skill of the fighter along.</summary>
public sealed class JobsDemo : PlayDemo
{
    /// <summary>
    /// Change is the entry in the menu; Wizard is compared with the class number of both server and
    /// client.
    /// </summary>
    private const int Change = 0x30403, Wizard = 1, FirstAid = 104, Fireball = 111;

    protected override string Language => Sample.Language;

    private CJobChangeWindow Window => Play.Game.m_jobChangeWindow;

    private CSuccessionSkillWindow Skills => Play.Game.m_successionSkillWindow;

    protected override void Steps()
    {
        Act("the classes", () =>
        {
            Play.OnServer(static me => me.SetLevel(4));
            Play.Until(() => Play.Game.m_myStatus.GetLevel() == 4);
            Play.Run(3);
            Open(Change);
            // The window opens before its data is there, so the first click has to wait for the
            // current class.
            Play.Until(() => Window.getCurrentJob() is not null);
            Play.Run(0.4);
        });
        Act("one that is not open yet", () => Click(Window.TopWindow!, row: 3));
        Act("a class without a tree lists its skills", () =>
        {
            Play.Press(KeyCode.Escape);
            Play.Run(0.4);
            // Off only while this list loads. The switch belongs to the game and not to the
            // window, so it must be turned on again for the steps after.
            Play.Game.setEnableSkillTree(false);
            Click(Window.TopWindow!, row: 2);
            Play.Until(() => Window.getSelectedSkill(0) is not null, seconds: 10);
            Play.Run(0.4);
            Play.Game.setEnableSkillTree(true);
        });
        Check("the first one is described", () => Window.DetailWindow!.Node.FindBelow("About")!.GetBelow<Label>()!.Text.Length > 0);
        Act("the wizard", () =>
        {
            Play.Press(KeyCode.Escape);
            Play.Run(0.4);
            Click(Window.TopWindow!, row: 1);
        });
        Act("the question", () => Click("Change"));
        Act("sitting", () =>
        {
            Play.Click(Playthrough.Find<ResizableYesOrNoDialog>()!.Node.FindBelow("Btn0")!);
            // The change takes place only after the character has sat for a while, hence the long
            // waits here and in the next step.
            Play.Run(4);
        });
        Act("a wizard", () =>
        {
            Play.Run(12);
            Play.Until(() => Play.OnServer(static me => me.Class) == Wizard, seconds: 40);
            // The client hears of the new class after the server has it, so both are awaited, in
            // this order.
            Play.Until(() => Play.Game.m_myClass == Wizard, seconds: 10);
            Play.Run(1);
        });
        Check("a first spell lies at hand", static () => ShortcutManager2.getInstance().getShortcutSkill(Fireball) is not null);
        Act("the slots", () =>
        {
            Play.Press(KeyCode.Return);
            Play.Until(() => Skills.isOpenLayer() && Play.Game.m_succesionSkillList is not null, seconds: 10);
            Play.Run(0.5);
        });
        Act("the skills", () => Click(Skills.View!, row: 0));
        Act("one is taken over", () =>
        {
            // The same click as before, but row 0 is now a skill instead of a slot. Return takes
            // it over.
            Click(Skills.View!, row: 0);
            Play.Press(KeyCode.Return);
            Play.Run(0.4);
        });
        Act("closing sends it", () =>
        {
            // Nothing is sent while the window is open, so it has to close before the check.
            Play.BackToField();
            Play.Run(1);
        });
        Check("the wizard has it", () => Play.Game.getSkillDataSetFromAll(FirstAid) is not null && Play.Game.isEquipSkill(FirstAid));
        Act("a cleric", () =>
        {
            // The command changes the class at once, without the sitting. The skill taken over
            // belongs to the wizard's slots and must not follow.
            Play.OnServer(static me => new Server.ClassCommand().Run(me, "cleric"));
            Play.Run(1);
        });
        Check("who has taken nothing over", () => Play.Game.m_myClass != Wizard && !Play.Game.isEquipSkill(FirstAid));
    }

    private void Open(int entry)
    {
        Play.OpenMenu();
        Play.ClickEntry(MenuIds.Character);
        Play.ClickEntry(entry);
        Play.Run(0.3);
    }

    /// <summary>
    /// Looks only below the detail window, which must be open.
    /// </summary>
    private void Click(string name)
    {
        Play.Click(Window.DetailWindow!.Node.FindBelow(name)!);
        Play.Run(0.4);
    }

    /// <summary>
    /// Tries the rows of classes first, then those of skills, so one method serves both windows.
    /// The row is matched by its Index and not by its place in the tree.
    /// </summary>
    private void Click(WindowView view, int row)
    {
        Play.Click((Rows<JobChangeJobItem>(view).Find(one => one.Index == row)?.Node ?? Rows<VrSkillSuccessionItem>(view).Find(one => one.Index == row)?.Node)!);
        Play.Run(0.5);
    }

    private static List<T> Rows<T>(WindowView view) where T : Component
    {
        List<T> rows = [];
        view.Node.CollectBelow(rows);
        return rows;
    }
}
