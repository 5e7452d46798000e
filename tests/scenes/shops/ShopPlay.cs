using Kit;
using Scenes.Play;
using Server;
using yxMobile;

namespace Scenes.Shops;

/// <summary>A scene in which a player deals with the people of the town through their windows.</summary>
public abstract class ShopPlay : PlayDemo
{
    /// <summary>Long enough for a message of the server, short enough for a time-out to fail.</summary>
    private const int Patience = 20;

    protected bool IsInField => Play.Game is { m_controlMode: GameDataSet.CTRLMODE_NORMAL, m_exclusiveLayer: null };

    /// <summary>A talk that ends with a window.</summary>
    protected void Visit<TView>(string talk) where TView : class
    {
        Play.OnServer(me => Talks.Start(me, talk));
        Await<TView>();
    }

    protected void Await<T>() where T : class
    {
        Play.Until(static () => Playthrough.Find<T>() is not null, Patience);
        Play.Run(Settles);
    }

    /// <summary>Waits until something of this name can be clicked, and clicks it.</summary>
    protected void Click(string name)
    {
        AwaitButton(name);
        Click(Find(name)!);
    }

    protected void AwaitButton(string name)
    {
        if (Find(name) is null)
        {
            Play.Until(() => Find(name) is not null, Patience);
            Play.Run(Settles);
        }
    }

    protected void ClickText(string text) => Click(Shown(UiRoot.Current!.Node).Last(node => node.Get<Label>()?.Text == text));

    /// <summary>Scrolls to an item of the open list, and clicks it.</summary>
    protected void Pick(Func<ItemDataSet, bool> wanted)
    {
        ItemList<ItemDataSet> list = Playthrough.Find<ItemList<ItemDataSet>>()!;
        int index = list.Items.ToList().FindIndex(item => wanted(item));
        list.ScrollTo(index);
        Play.Run(0.2);
        Click(Shown(list.Node).First(node => node.Get<Label>()?.Text == list.Items[index].getName()));
    }

    protected static Node? Find(string name) => Shown(UiRoot.Current!.Node).LastOrDefault(node => node.Name == name && node.Get<TouchArea>() is not null
        && node.Get<Button>() is null or { IsEnabled: true });
}
