using Scenes;
using Scenes.Chat;
using yxMobile;

namespace Bench;

/// <summary>The list of 500 friends. All of the processor's work, without drawing.</summary>
internal sealed class PlayerListFigures : Measurement
{
    private const int Friends = 500;

    public override void Run()
    {
        Screen.SetSize(1280, 720);
        Sample.Open("en");
        GameDataSet game = ChatSample.NewGame();
        game.m_mergeFriendList.setup(Friends);
        for (int i = 0; i < Friends; i++)
        {
            game.m_mergeFriendList.addList(new()
            {
                m_friendCharacterId = i + 1,
                m_friendCharacterName = $"キャラ{i * 7919 % Friends}",
                m_friendCharacterNameId = $"{i:X4}",
                m_friendOnline = i % 3 == 0,
                m_friendPlatformAccountId = $"{i}",
                m_friendPlatformViewId = $"view{i * 7919 % Friends}",
            });
        }
        Tell($"{Friends} friends: opening the list, with its first frame", Time(Open), "ms", "below 10");
        Open();
        var view = UiRoot.Current!.Node.GetBelow<FriendListWindow>()!;
        ZQUIPopupList criterion = view.Node.GetBelow<ZQUIPopupList>()!;
        Button direction = criterion.Node.Parent!.Child("Reverse")!.Get<Button>()!;
        criterion.Value = criterion.Items[0];
        Tell("sorting it by name, with the next frame", Time(() => Act(direction)), "ms", "below 10");
        Scene.Clear();
        SharedState.Reset();

        void Open()
        {
            game.m_friendListWindow.exitLayer();
            game.m_friendListWindow.openLayer(1);
            FrameLoop.Run(1 / 60.0);
        }

        static void Act(Button button)
        {
            button.OnClick.Run();
            FrameLoop.Run(1 / 60.0);
        }
    }
}
