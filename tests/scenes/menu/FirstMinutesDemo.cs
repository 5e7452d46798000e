using drawLib;
using Scenes.Play;
using Server;
using yxMobile;

namespace Scenes.Menu;

/// <summary>What a new player is shown, by keyboard and mouse.</summary>
public sealed class FirstMinutesDemo : PlayDemo
{
    private const int BetterSword = 109;

    protected override void Prepare(LocalWorld world) => world.GuidesNewcomers = true;

    protected override void Steps()
    {
        Act("walk", () => Play.UntilLesson(EasyMoveNaviControl.Type.Move_Mouse));
        Act("look around", () =>
        {
            Play.Hold(0.3, KeyCode.W);
            Play.UntilLesson(EasyMoveNaviControl.Type.Camera_Mouse);
        });
        Act("zoom", () =>
        {
            Play.Hold(0.3, KeyCode.Q);
            Play.UntilLesson(EasyMoveNaviControl.Type.Zoom_Mouse);
        });
        Act("quests", () =>
        {
            Play.Wheel(-2);
            Play.UntilLesson(EasyMoveNaviControl.Type.Quest);
        });
        Act("the button that the hand shows works", () =>
        {
            Widgets.Hand.Point(Widgets.Hand.On(Scene.Find("PointedAt")!));
            Play.Run(0.2);
            Play.Press(KeyCode.Mouse0);
            Play.Until(() => Play.Game.m_adventureNoteWindow.m_bOpenFlag, seconds: 10);
            Play.Run(1);
        });
        Act("fight", () =>
        {
            Play.BackToField();
            Play.OnServer(static me => me.State<Newcomer>().Seconds = 100);
            Play.UntilGuidance(MenuNavi.Mode.MonsterGuide, MenuNavi.Mode.EasyMoveOperation);
        });
        Act("points to spend", () =>
        {
            Play.ReadOn();
            Play.UntilGuidance(MenuNavi.Mode.StatAllocation);
        });
        Act("next", () =>
        {
            Play.Press(KeyCode.Return);
            Play.Run(0.5);
            Play.FollowToPoints();
            Play.UntilGuidance(MenuNavi.Mode.MonsterGuide, MenuNavi.Mode.EasyMoveOperation);
        });
        Act("the book is unlocked", () =>
        {
            Play.ReadOn();
            Play.OnServer(static me => me.SetLevel(8));
            Play.UntilGuidance(MenuNavi.Mode.MenuBook);
        });
        Act("to the menu", () =>
        {
            Play.Press(KeyCode.Return);
            Play.Run(0.5);
        });
        Act("to the book", () => Play.OpenMenu());
        Act("a better weapon", () =>
        {
            Play.ClickEntry(MenuIds.Book);
            Play.BackToField();
            Play.OnServer(static me =>
            {
                me.SetLevel(30);
                me.Belongings.Grant(Goods.Of(Catalogue.Find(BetterSword)));
            });
            Play.Until(Play.Game.m_autoEquipDialog.isOpen, seconds: 15);
            Play.Run(1);
        });
        Act("worn", () =>
        {
            Play.Press(KeyCode.Return);
            Play.Until(Play.Game.m_autoEquipDialog.isEnableCameraManualControl, seconds: 15);
            Play.Run(1);
        });
        Act("practice", () =>
        {
            Play.Press(KeyCode.Return);
            Play.Game.m_gameMenu.OnClickShortcutMenu(GameMenu.SHORTCUT_ID_OPERATION_NAVI);
            Play.Run(0.5);
        });
    }
}
