/*
 * Tries helpers that open, close and answer on behalf of buttons: a sliding note, two pages in one
 * window, and dialogs. Fill puts an Owner on the root, which the page helpers name as their owner
 * and Ask passes to the dialog. The Owner writes what it is told into Heard, and one check
 * compares the whole list in order, so an added or moved step changes the expected text. "Forget"
 * destroys the second page, so "History" can't be used after it in the same round.
 */
using Kit;
using yxMobile;

namespace Scenes.Toolkit;

/// <summary>What buttons open and close without code of their own: a note that slides in, pages that lead back, and dialogs that carry their answer.</summary>
public sealed class PagesDemo : EveryHandDemo
{
    private Owner _owner = null!;

    protected override void Fill(Node root)
    {
        // New in each round, so Heard starts empty.
        _owner = root.Add<Owner>();
        Node window = root.Window(Say("たからばこ", "Treasure chest"), 720, 420, icon: "glyph_treasure-chest");
        Node first = window.Add("First"), second = window.Add("Second");
        ZQOpenUIPrefab opener = root.Add(new ZQOpenUIPrefab { m_relayDepth = true, m_depth = 10 });
        // The builder runs when the note is opened. The result is called Note(Clone), the name
        // that the checks look for.
        var note = new Template("Note", Note);
        first.Slot("Slot", -290, 80).Show("ITEM_ICON_WEAPON_SWORD", Rarity.R);
        first.Text("Name", Say("朝やけの剣", "Sword of dawn"), TextStyle.Button, Tones.OnInk.Main, -240, 80, Pivot.Left);
        // One call both opens and closes the note, so the second use of the button sends it away.
        first.TextButton("Details", Say("くわしく", "Details"), ButtonKind.Paper, -237, -150, 190, () => opener.TogglePrefab2(root, note));
        first.TextButton("History", Say("これまで", "History"), ButtonKind.Plain, 0, -150, 190, () => (first.Active, second.Active) = (false, true));
        first.TextButton("Throw", Say("すてる", "Throw away"), ButtonKind.Danger, 237, -150, 190, Ask);
        second.Paragraph("Text", Say("湖のほとりで見つけました。", "Found on the shore of the lake."), TextStyle.Body, Tones.OnInk.Main, 0, 60, 600);
        ZQSimpleReturn back = second.Add(new ZQSimpleReturn { m_disableObj = second, m_returnEnableObj = first, m_owner = root });
        // Leads back to the first page like the helper above, but destroys the second page where
        // the other just hides it.
        ZQSimpleDestroy forget = second.Add(new ZQSimpleDestroy { m_destroyObj = second, m_returnEnableObj = first, m_owner = root });
        second.TextButton("Back", Say("もどる", "Back"), ButtonKind.Plain, -110, -150, 190, back.OnSimpleReturn);
        second.TextButton("Forget", Say("わすれる", "Forget it"), ButtonKind.Danger, 110, -150, 190, forget.OnSimpleDestroy);
        // Hidden once it is filled, so that the window begins with the first page.
        second.Active = false;
    }

    protected override void Steps()
    {
        Use("a note slides in", "Details", 0.3);
        // 12 is 1 from the root's panel, 10 from the opener and 1 from the paper. At x = 190 the
        // slide has reached its end.
        Check("over the window", () => ZQUITools.GetDepth(Part("Paper")) == 12 && Part("Note(Clone)").LocalPosition.X == 190);
        Use("the same button sends it away", "Details", 0.4);
        Check("it is gone", () => Root.Child("Note(Clone)") is null);
        Use("another page", "History");
        Use("back", "Back");
        Use("once more", "History");
        Use("and away with it", "Forget");
        Use("a question", "Throw", 0.3);
        // Leaves the question without pressing one of its buttons. "Details" lies under the
        // dimmer, so using it touches the dimmer, which closes the dialog as Cancel; the key or
        // pad button answers No.
        Step("the way back, or a touch beside it", () =>
        {
            if (Player.Steers)
            {
                Player.Press(KeyCode.Escape, GamePadButton.East);
            }
            else
            {
                Player.Use(Part("Details"));
            }
        }, 0.2);
        Use("asked again", "Throw", 0.3);
        Use("yes", "Btn0");
        Check("the owner heard of all",
            () => string.Join(' ', _owner.Heard) == $"return destroy {(Player.Steers ? "No" : "Cancel")} Yes" && Root.FindBelow("Second") is null);
        // Has no owner and no answer, so it adds nothing to Heard. The 1.1 seconds fit the pace of
        // the dots: another length can give another number of them.
        Step("it waits", () =>
        {
            ZQDialogResult wait = ZQUITools.OpenDialog(Root, Template.Find(ZQDialogResult.WaitPath), 100, owner: null, answered: null)!.Get<ZQDialogResult>()!;
            wait.SetMessage(Say("すてています", "Throwing it away"));
            wait.AddWaitTextAnimation('.');
            ZQUITools.SetDimmerColor(wait.Node);
        }, 1.1);
        Check("with two dots", () => Part("Message").Get<Label>()!.Text.EndsWith("..", StringComparison.Ordinal));
    }

    private void Note(Node root)
    {
        root.Panel();
        root.Add<ZQAddDepth>();
        root.Add<ZQToggleClose>();
        Node paper = root.Add("Paper", 0, 30);
        paper.Panel(1);
        paper.Add("Ground").PaperPanel(280, 170);
        paper.Paragraph("Text", Say("朝いちばんの光で\nきたえた剣。", "Forged in the first\nlight of the day."), TextStyle.Body, Tones.OnPaper.Main, 0, 20, 230);
        MoveTween slide = root.Add(new MoveTween { From = new(240, 0, 0), To = new(190, 0, 0), Duration = Times.Page, Curve = Times.EaseOut });
        ZQTweenPotisionFinishedDestroy remover = root.Add<ZQTweenPotisionFinishedDestroy>();
        // The end of the slide hands the note to the remover. The note has to survive its way in,
        // as the check for its place shows, and go after its way out.
        slide.OnFinished.Add(root, () => remover.OnFinishedDestroy(root));
        // Plays the slide backwards, from 190 to 240, and leaves the destroying to its end.
        paper.IconButton("CloseButton", "glyph_close", ButtonKind.Paper, 108, 53, () => slide.Play(false), Sizes.SmallButton);
    }

    private void Ask()
    {
        // Depth 100 puts the dialog over the note too. The answer comes later through OnAnswer,
        // after this method has returned.
        Node node = ZQUITools.OpenDialog(Root, Template.Find(ZQDialogResult.QuestionPath), 100, _owner, _owner.OnAnswer)!;
        ZQDialogResult dialog = node.Get<ZQDialogResult>()!;
        dialog.SetMessage(Say("朝やけの剣を すてますか？", "Throw the Sword of dawn away?"));
        dialog.SetButtonLabel(0, Say("やめる", "Keep it"), true);
        dialog.SetButtonLabel(1, Say("すてる", "Throw away"), false);
        ZQUITools.SetDimmerColor(node);
        // Without this, touching beside the dialog would not give the Cancel that the check
        // expects.
        ZQUITools.SetDimmerTouchToDlgClose(node, true);
        ZQUITools.AddOpenDialogScaleTween(node);
    }

    private sealed class Owner : Behaviour
    {
        public List<string> Heard { get; } = [];

        public void OnAnswer(Node dialog) => Heard.Add($"{dialog.Get<ZQDialogResult>()!.Result}");

        /// <summary>
        /// No call to this stands here: the helper reaches it through m_owner by its name, so a
        /// rename would lose the entry in Heard.
        /// </summary>
        public void OnEventSimpleReturn() => Heard.Add("return");

        public void OnEventSimpleDestroy() => Heard.Add("destroy");
    }
}
