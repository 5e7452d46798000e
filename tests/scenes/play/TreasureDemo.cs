/*
 * Opens a chest, looks into it a second time to find it empty, and then shows the effect of a
 * monster's treasure from start to end. The acts share the chest's id and the potion count taken
 * before the opening. The timed runs between them pick out moments of an animation, so a changed
 * time shows another moment. A journey to the town and back comes last, because it is what removes
 * the emptied chest.
 */
using gameMainParts;
using Server;
using yxMobile;

namespace Scenes.Play;

/// <summary>A player opens a chest, and sees what a beaten monster leaves.</summary>
public sealed class TreasureDemo : PlayDemo
{
    private const int Chest = 901, Potion = 402, EmptiedChest = 1008;

    protected override void Steps()
    {
        // Set in the first act and read in the second, so the acts must run in this order.
        int before = 0;
        Act("a chest", () =>
        {
            Play.JumpTo(Play.OnServer(static me => me.Zone.All.First(static one => one.Id == Chest)).Position + new Vector3(30, 0, -220)); // the quest's keeper is in sight too
            // The character can be known before it has a transform, so the wait asks for both
            // before the chest is selected.
            Play.Until(() => Play.Objects.getChara(Being.People, Chest)?.getTransform() is not null);
            Play.Objects.setSelect(Being.People, Chest, userSelect: true);
            Play.Run(1);
            before = Play.Game.getHaveItemNum(Potion);
        });
        Act("opened", () =>
        {
            Play.Press(KeyCode.Return);
            // Counts from the number held before, so a player with 3 potions must reach exactly 5.
            Play.Until(() => Play.Game.getHaveItemNum(Potion) == before + 2, seconds: 15);
            Play.Run(2.3);
        });
        Act("a look inside", () => Play.Run(0.9));
        Check("the camera is for the chest", () => Play.Objects.getSelectCharacterId() == Chest && Play.Game.m_eventCameraId == GameDataSet.EVENTCAMERA_ID_TREASURE_BOX);
        Act("closed", () =>
        {
            // Waits a second, then presses, up to six times, and stops as soon as the field has
            // the input. The limit keeps a talk that never closes from hanging the demo; the check
            // below then fails instead.
            for (int i = 0; i < 6 && !IsFree; i++)
            {
                Play.Run(1);
                Play.Press(KeyCode.Return);
            }
            Play.Run(5);
        });
        Check("the field has the input", () => IsFree);
        Act("opened again", () =>
        {
            Play.Objects.setSelect(Being.People, Chest, userSelect: true);
            Play.Run(1);
            Play.Press(KeyCode.Return);
            Play.Run(3.5);
        });
        Check("it is empty", () => Play.Objects.getChara(Being.People, Chest)!.getModelNo() == EmptiedChest);
        Act("and left", () =>
        {
            Play.Press(KeyCode.Return);
            Play.Run(3);
        });
        Act("a monster's treasure", () =>
        {
            TreasureBoxManager boxes = Services.Get<TreasureBoxManager>(INSTANCEID.TRESUREBOX_MANAGER);
            Vector3 place = Play.Position + new Vector3(30, 0, 50);
            // The casts cut off the fraction, so 12.7 becomes 12, and the height is given as 0.
            boxes.requestTreasureBox(0, 0, (int)place.X, 0, (int)place.Z, item0_quest: true, item1_equip: 1, item1_rank: 3, item2_money: true, item3_use: true);
            Play.Run(2.7);
        });
        Act("it jumps out", () => Play.Run(0.55));
        Act("and flies to the bag", () => Play.Run(0.6));
        Act("gone", () => Play.Run(2));
        Check("nothing is left of it", static () => Scene.Find("TreasureBoxEffects")!.Children.Count == 0);
        Act("back from a journey", () =>
        {
            Play.TravelTo("town");
            Play.TravelTo("meadow");
            Play.Run(3);
        });
        // The neighbour, 902, must be there while 901 is not. Without it, a meadow whose
        // characters had not arrived yet would pass as well.
        Check("the emptied chest is gone", () => Play.Objects.getChara(Being.People, Chest) is null && Play.Objects.getChara(Being.People, Chest + 1) is not null);
    }

    private bool IsFree => Play.Game is { m_controlMode: GameDataSet.CTRLMODE_NORMAL, m_eventCameraId: GameDataSet.EVENTCAMERA_ID_NONE };
}
