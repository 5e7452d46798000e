/*
 * Opens the game's windows one after another with sample texts in Japanese or English: number
 * choice, questions, a wait, a long text, talks, help and news. Plain windows come from
 * Sample.Show with the Path of their class and are then filled through Get; the two talks need
 * Sample.Open first and make their windows with CreateWindow. No step checks a result; the scenes
 * are there to be looked at.
 */
using yxMobile;

namespace Scenes.Dialogs;

/// <summary>Everything that asks or tells and is no plain message.</summary>
public sealed class WindowsDemo : Demo
{
    public override void Build()
    {
        bool ja = Sample.Language == "ja";
        Step("number", () => Sample.Show(NumSelectWindow.Path).Get<NumSelectWindow>()!.init(null, 24, 1, static _ => { }));
        Step("classic question with a tick", () =>
        {
            DialogWindow window = Sample.Show(DialogWindow.Path).Get<DialogWindow>()!;
            window.open(null, ja ? "この見た目で 決定しますか？@nあとで変えるには 専用の道具がいります。" : "Keep this look?@nYou need a special tool to change it later.",
                Text("MES_INDEX_DRAWLIB_03001"), Text("MES_INDEX_DRAWLIB_03002"), true, false);
            window.enableAgreement = true;
        });
        Step("classic wait", () =>
        {
            DialogWindow window = Sample.Show(DialogWindow.Path).Get<DialogWindow>()!;
            window.open(null, ja ? "確認しています" : "One moment", true);
        });
        Step("long text", () => Sample.Show(DialogScrollWindow.Path).Get<DialogScrollWindow>()!.open(null, ja ? "この内容で すすめますか？" : "Go on with this?",
            string.Join("@n", Enumerable.Repeat(ja
                ? "村のはずれにある古い門の向こうには、まだ誰も見たことのない森が広がっています。"
                : "Behind the old gate at the edge of the village lies a forest that nobody has seen.", 9)),
                Text("MES_INDEX_COMMON_CONFIRM_STR"), Text("MES_INDEX_COMMON_CLOSE_STR"), true));
        Step("talk with a choice", () =>
        {
            Sample.Open();
            Dialog_NPCTalk talk = Dialog_NPCTalk.CreateWindow();
            talk.SetMessageText(ja ? "ようこそ、旅人さん。@n灯りの市へは もう行ったかい？" : "Welcome, traveller.@nHave you been to the market of lights?");
            Dialog_NPCTalkSelect2 choice = Dialog_NPCTalkSelect2.CreateWindow();
            // A collection expression has no type of its own, so the cast on the second list gives
            // the whole conditional its type, string[].
            foreach (string answer in ja
                ? ["市の場所を聞く", "うわさを聞く", "買いものをする", "またこんど"]
                : (string[])["Where is it?", "Any rumours?", "I want to buy something", "Another time"])
            {
                // The four answers share one action: whichever is picked closes the choice.
                choice.AddItemData(answer, choice.Close);
            }
            // Comes after the loop, when the four items have been added; an item added later would
            // not be part of this setup.
            choice.SetupItem();
            choice.SetTitle(ja ? "どうする？" : "What do you say?");
        }, 0.8);
        Step("talk with yes and no", () =>
        {
            Sample.Open();
            Dialog_NPCTalk talk = Dialog_NPCTalk.CreateWindow();
            talk.SetMessageText(ja ? "この手紙を 港の鍛冶屋に とどけてくれるかい？" : "Would you take this letter to the smith at the harbour?", true);
            Dialog_NPCTalkSelect1 choice = Dialog_NPCTalkSelect1.CreateWindow();
            choice.SetButtonText(0, Text("MES_INDEX_DRAWLIB_03001"));
            choice.SetButtonText(1, Text("MES_INDEX_DRAWLIB_03002"));
        });
        Step("help", () => Sample.Show(CommonHelpWindowControl.Path)
            .Get<CommonHelpWindowControl>()!.Open(Text("HELP_TITLE"), Text("HELP_3"), Text("HELP_3_TEXT"),
            CommonHelpWindowControl.Transition.VScale, true, null));
        Step("news", () =>
        {
            DialogNewsWindow news = Sample.Show(DialogNewsWindow.Path).Get<DialogNewsWindow>()!;
            // The window is initialised before it is opened with its text; keep this order.
            news.initialize(false);
            news.open(ja ? "星灯りの夜まつり@n@n7/4 〜 7/18@n夜になると、港に灯りの舟が出ます。" : "Night of star lights@n@n7/4 to 7/18@nAt night boats of light leave the harbour.");
        }, 0.9);
        Step("keys", static () => RawInput.InjectPress(KeyCode.Down));
    }

    /// <summary>
    /// Hands the label over twice, as the key to look up and as the second argument of the lookup.
    /// </summary>
    private static string Text(string label) => util.Util.getGameMessageFromLabel(label, label);
}
