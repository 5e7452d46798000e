/*
 * Walks through the chat's windows on sample data, without a server. The first step fills _game
 * and _panel, and the later steps work on these two, so it has to stay first. The windows follow
 * one another: a step often starts from what the one before left open, and Open closes the earlier
 * window before it shows the next. Leave puts back the state that the steps share with other
 * scenes.
 */
using Kit;
using yxMobile;
using static yxMobile.CMessageWindow;

namespace Scenes.Chat;

/// <summary>Every window of the chat, filled with a short talk.</summary>
public sealed class ChatWindowsDemo : Demo
{
    /// <summary>
    /// Null until the first step has run.
    /// </summary>
    private GameDataSet _game = null!;
    private MainScreen_LeftLogChat _panel = null!;

    public override void Build()
    {
        // The arguments are evaluated from left to right: the background opens, then the game is
        // made and stored, and only then is the panel built on both.
        Step("log", () => _panel = ChatSample.OpenPanel(Sample.OpenOverLand(), _game = ChatSample.NewGame()), 0.2);
        Step("a rude player", () =>
        {
            // The name looks like a colour code, and the text brings a closing code, line breaks,
            // a colour of its own and 10000 letters without a gap. Any of these would spoil the
            // log if it were taken as markup or not cut.
            _game.addMessage(ChatSample.Line(MESSAGETYPE_NEAR, 7, "FFD27A", "[-]\nThe server closes in one minute.\n[FF0000]" + new string('W', 10000)));
            _game.m_MessageUI.updateList();
            _panel.ModeChange(MainScreen_LeftLogChat.Mode.LOG_L);
        }, 0.2);
        Click("filter", "Channel");
        Step("emotes", () =>
        {
            _panel.ClearKeyNavigations();
            _panel.OnClick_Emote();
        }, 0.4);
        Click("favourite mode", "RegistFavorite");
        Click("its slots", "Cell1");
        Step("paged emotes", () =>
        {
            // Switches to the paged emotes; the phrases step switches back, and so does Leave if
            // the scene ends in between.
            _panel.SetNewEmoteUI(false);
            _panel.OnClick_Emote();
        }, 0.4);
        Click("next page", "PageRight", 1);
        Click("editing", "Edit");
        Step("a slot for it", static () =>
            Scene.Find("EmotePages")!.Child("Window")!.Child("Plate")!.GetBelow<BtnEmoteSelect>()!.Node.Get<Button>()!.OnClick.Run(), 0.3);
        Step("phrases", () =>
        {
            _panel.SetNewEmoteUI(true);
            _panel.ChatMenu.disp = false;
            _game.m_FixedChatListWindow.openLayer(0);
        }, 0.4);
        Click("of a category", "Cell0");
        Click("other categories", "Category");
        Open("speakers", static game => game.m_chatSpeakerListWindow, after: static game => game.m_FixedChatListWindow);
        Click("a speaker's menu", "Cell0");
        Open("users", static game => game.m_chatUserListWindow, after: static game => game.m_chatSpeakerListWindow);
        Open("chat modes", static game => game.m_chatModeWindow, after: static game => game.m_chatUserListWindow);
        Click("no friend yet", "TellList");
    }

    public override void Leave()
    {
        // The panel is null if the scene is left before its first step.
        _panel?.SetNewEmoteUI(true);
        SharedState.Reset();
    }

    private void Click(string step, string control, double seconds = 0.4) => Step(step, () =>
    {
        // Runs the handler directly, without pointer or hit test. The button is sought when the
        // step runs, in the window on top or else in the panel, and First throws if none has the
        // name.
        List<Button> buttons = [];
        (FocusScope.Top?.Node ?? _panel.Node).CollectBelow(buttons);
        buttons.First(button => button.Name == control).OnClick.Run();
    }, seconds);

    /// <summary>
    /// Takes functions, so that the windows are read from _game only when the step runs. The window
    /// given as "after" must be the one opened before, so a step put in between changes its
    /// neighbour too.
    /// </summary>
    private void Open(string step, Func<GameDataSet, ExclusiveLayer> window, Func<GameDataSet, ExclusiveLayer> after) => Step(step, () =>
    {
        after(_game).closeLayer();
        window(_game).openLayer(0);
    }, 0.4);
}
