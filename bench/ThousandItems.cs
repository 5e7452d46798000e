using Scenes;
using Scenes.Chat;
using yxMobile;

namespace Bench;

/// <summary>A window over a bag with a thousand items. All of the processor's work, without drawing.</summary>
internal abstract class ThousandItems : Measurement
{
    protected const int Items = 1000;

    /// <summary>Milliseconds for whatever the player does there.</summary>
    protected const string Limit = "< 10";

    public sealed override void Run()
    {
        Screen.SetSize(1280, 720);
        Sample.Open("ja");
        GameDataSet game = ChatSample.NewGame();
        InstanceManager.getInstance().setInstance(new SendMessage(), INSTANCEID.SENDMESSAGE);
        game.setItemList([.. Enumerable.Range(0, Items).Select(MakeItem)], Items, Items);
        Measure(game);
        Scene.Clear();
    }

    protected abstract void Measure(GameDataSet game);

    protected abstract ItemDataSet MakeItem(int number);
}
