using yxMobile;

namespace Scenes.Maps;

/// <summary>The two lists of places: that of an exit, and the flat form of the world map.</summary>
public sealed class WarpListsDemo : Demo
{
    private static readonly string[] s_names = ["Fernhollow Meadow", "Lantern Harbour", "Glimmer Hollow", "Old Mill", "Gull Rock", "Snow Pass"];

    public override void Build()
    {
        SharedState.MakeObjects();
        Step("six destinations", static () => Sample.Show(AreaWarpSelectListWindowController.Path).Get<AreaWarpSelectListWindowController>()!
            .InitData(new() { m_list = [.. s_names.Select(static (name, i) => new AreaWarpData.ListData(i, name, name))] }));
        Step("flat list", static () => Sample.Show(MiniMapWarpControl.Path).Get<MiniMapWarpControl>()!.SetParam(
            cost: 120, left: 500, currentIndex: 1, trackingIndex: 2,
            [.. s_names.Select(static (name, i) => new gameMainParts.WorldMapAreaData(1, i, i, name, 0, 0, 0, enable: i != 3, true, true, i == 1))]));
        Step("selected", static () => Scene.Find("Place2")!.Get<PlaceItem>()!.TapItem());
        Check("the warp is offered", static () => Scene.Find("Place2")!.Child("Warp") is { Active: true });
    }
}
