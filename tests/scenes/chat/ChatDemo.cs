using Scenes.Play;
using yxMobile;

namespace Scenes.Chat;

/// <summary>The chat in the running game, as a new player finds it.</summary>
public sealed class ChatDemo : PlayDemo
{
    protected override void Steps()
    {
        Act("types", () =>
        {
            Play.Press(KeyCode.Space);
            Play.Run(0.3);
            RawInput.InjectText("!help");
            Play.Run(0.3);
        });
        Act("reads", () =>
        {
            Play.Press(KeyCode.Return);
            Play.Until(() => MainScreen_LeftLogChat.Instance!.LogList.Count > 5, 10);
            Play.Run(0.3);
        });
        Act("filter", () =>
        {
            Scene.Find("Channel")!.Get<Button>()!.OnClick.Run();
            Play.Run(0.5);
        });
    }
}
