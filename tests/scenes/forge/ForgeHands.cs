using Scenes.Play;
using yxMobile;

namespace Scenes.Forge;

/// <summary>What a player does in the windows of the forge, by mouse.</summary>
public sealed class ForgeHands(Playthrough play)
{
    public static ForgeWindowControl Window => Playthrough.Find<ForgeWindowControl>()!;

    public static IEnumerable<Node> Visible(Node node) => node.Active ? node.Children.SelectMany(Visible).Prepend(node) : [];

    public void Click(string name)
    {
        play.Click(Visible(UiRoot.Current!.Node).Last(node => node.Name == name && node.Get<TouchArea>() is not null));
        play.Run(0.45);
    }

    public void Press(KeyCode key)
    {
        play.Press(key);
        play.Run(0.45);
    }

    /// <summary>Clicks the first row of that kind of item.</summary>
    public void Pick(int kind)
    {
        string name = play.Game.mergeDressUpLinkItemDataSet(play.Game.m_itemList).First(item => item?.nItemSrcId == kind)!.getName();
        play.Click(Visible(Window.Node).First(node => node.Get<Label>()?.Text == name));
        play.Run(0.45);
    }

    /// <summary>Picks what to work on, and waits for the materials.</summary>
    public void Choose(int kind)
    {
        Pick(kind);
        play.Until(static () => Visible(Window.Node).Any(static node => node.Name == "Execute"));
        play.Run(0.5);
    }

    /// <summary>Until a click would close it.</summary>
    public void AwaitResult()
    {
        play.Until(static () => Playthrough.Find<ForgeResultController>() is { Node.Active: true });
        play.Run(2.5);
    }
}
