/*
 * Builds one window with a sideways row of cards, a list of floors, a level choice list and a heap
 * of slots, then works through them step by step. EveryHandDemo calls Fill anew for each round, so
 * the three fields point at the newest window, and the lambdas in Steps read them when they run.
 * Fill names its nodes and Steps finds them by those names, so a renamed node breaks its step. The
 * steps build on each other within a round: the card chosen first also gives the invited slot its
 * icon.
 */
using Kit;
using yxMobile;

namespace Scenes.Toolkit;

/// <summary>
/// A row of cards that turns to the one that is chosen, a list that brings a clicked row to its middle, a long choice list, and a heap that
/// grows upwards.
/// </summary>
public sealed class CardsDemo : EveryHandDemo
{
    /// <summary>
    /// A pitch of 170 leaves 20 between cards 150 wide. Card2 starts at x = 340 in the row, so the
    /// row has to travel about 340 to the left to bring it to the middle.
    /// </summary>
    private const int Jobs = 16, Card = 150, Pitch = 170;

    private ZQUIVrCenterOnChild _cards = null!;
    private ZQUIPopupList _level = null!;
    private ZQUIExtGrid _heap = null!;

    protected override void Fill(Node root)
    {
        Node window = root.Window(Say("なかまをさがす", "Find companions"), 900, 600, icon: "glyph_account-group");
        Panel view = window.Add("Cards").Panel(2).At(0, 130, 844, 190);
        view.Softness = new(40, 0);
        view.Node.Add(new ZQUIVrScrollView { Moves = Axes.Horizontal, KeepInside = false });
        Node row = view.Node.Add("Row");
        for (int job = 0; job < Jobs; job++)
        {
            Node card = row.Add($"Card{job}").Sprite("row", 1).At(job * Pitch, 0, Card, 160).Touch().Node;
            card.Add("Icon").Sprite(DrawItemUtility.getJobIconSpriteName(job), 2).At(0, 20, 72, 72);
            card.Text("Name", Say($"{job + 1}ばん", $"No. {job + 1}"), TextStyle.Strong, Tones.OnInk.Main, 0, -50);
            card.Add<ZQUIVrDragScrollView>();
            card.Add<ZQUIVrCenterOnClick>();
            card.Steered();
        }
        _cards = row.Add<ZQUIVrCenterOnChild>();
        ScrollView zones = window.ScrollArea<ScrollView>("Zones", -312, -135, 220, 250);
        for (int i = 0; i < 12; i++)
        {
            // Rows go down by 54: Zone0 is at 101, Zone3 at -61 and Zone11 at -493, far below an
            // area 250 high, so the list has something to scroll.
            Node zone = zones.Node.Row($"Zone{i}", 0, 101 - 54 * i, 220, Sizes.ShortRow).Touch().Node;
            zone.Text("Name", Say($"{i + 1}かい", $"Floor {i + 1}"), TextStyle.Strong, Tones.OnInk.Main, depth: 3);
            zone.Add<ZQUIInClipAreaOnClick>();
        }
        Caption(window, "レベル", "Level", -140, -110);
        _level = window.DropDown("Level", [], "Lv. 60", -30, -155, 220, static () => { });
        for (int level = 1; level <= 60; level++)
        {
            // The number goes along as the item's data, one more than its place in the list: place
            // 57 holds level 58.
            _level.AddItem($"Lv. {level}", level);
        }
        _heap = window.Add("Heap", 174, -236).Add(new ZQUIExtGrid { PerLine = 4, CellWidth = 72, CellHeight = 72, Animate = true });
        ZQRepositionContainer later = window.Add(new ZQRepositionContainer { m_list = [_heap.Node] });
        void Invite()
        {
            // The slot is made before the icon name is worked out, so it already counts among the
            // children. With no centred card the first slot takes icon 1 + 8 = 9 and the fourth
            // takes 12.
            _heap.Node.Slot("Slot", 0, 0)
                .Show(_cards.Centred?.Child("Icon")!.Get<Sprite>()!.SpriteName
                ?? DrawItemUtility.getJobIconSpriteName(_heap.Node.Children.Count + 8), Rarity.N);
            later.Enabled = true;
        }
        for (int i = 0; i < 4; i++)
        {
            Invite();
        }
        window.TextButton("Invite", Say("さそう", "Invite"), ButtonKind.Yes, -30, -240, 220, Invite);
    }

    protected override void Steps()
    {
        Use("a card is chosen", "Card2", 0.8);
        Check("it stands in the middle", () => _cards.Centred == Part("Card2") && Math.Abs(Part("Card2").Position.X) < 1);
        Use("a floor", "Zone3", 1);
        Check("in the middle of its list", () => Math.Abs(Part("Zone3").Position.Y - Part("Zones").Position.Y) < 1);
        Use("invited", "Invite", 0.6);
        // Four slots come from Fill and one from the button. With four to a line, index 4 begins
        // the second line, one cell of 72 higher.
        Check("the fifth lies on the first", () => Vector3.Round(_heap.Node.Children[4].LocalPosition) == new Vector3(0, 72, 0));
        Use("the list opens at its value", "Level", 0.3);
        Step("two above it", () =>
        {
            if (Player.Steers)
            {
                Player.Go(KeyCode.Up);
                Player.Go(KeyCode.Up);
            }
        }, 0.2);
        // Two up from level 60 is 58. A player who doesn't steer did nothing in the step before,
        // and picks that row directly here.
        Step("taken", () =>
        {
            if (Player.Steers)
            {
                Player.Press(KeyCode.Return, GamePadButton.South); // the highlight is on it
            }
            else
            {
                Player.Use(Part("Drop-down List").GetBelow<ZQUIVrWrapContent>()!.GetItem(57)!);
            }
        }, 0.2);
        Check("with what belongs to it", () => _level.data is 58 && DropList.Open is null);
    }
}
