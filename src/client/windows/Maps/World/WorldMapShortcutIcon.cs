/*
 * Offers a warp to one place whichever area is shown. Create builds the plate below the map's view
 * and hands over the warp id; Started then finds the view and the place and sets text, price and
 * state once. A tap goes to the view's TapShortcutWarpButton, the way the normal warp button also
 * takes.
 */
namespace yxMobile;

/// <summary>A button at the edge of the world map that warps to one fixed place. It hides when the server does not list that place.</summary>
public sealed class WorldMapShortcutIcon : Behaviour
{
    public int m_areaWarpId = -1;

    private readonly Button _button;
    private readonly Label _label, _cost;
    private readonly Node _message;
    private WorldMapControl? _screen;
    private WorldMapAreaData? _place;

    private WorldMapShortcutIcon(Flow plate)
    {
        plate.Icon("Icon", WorldMapPlaceItem.TELEPO_ENABLE, 36);
        Flow lines = plate.Column("Lines", Sizes.Hair).Holding(Pivot.Left);
        _label = lines.Text("Label", style: TextStyle.Small);
        Flow price = lines.Row("Price", Sizes.Hair);
        price.Icon("Coin", WarpLook.Coin, Sizes.TinyCoin);
        _cost = price.Text("Cost", style: TextStyle.Small);
        _message = plate.Pinned(Pivot.Top).Badge("Message", Texts.MAP_TRY_WARP, Tones.Reward).Node.Parent!;
        _button = plate.Clickable();
        _button.OnClick.Add(OnClickWarp);
    }

    public static void Create(Flow parent, int areaWarpId)
    {
        Flow plate = parent.Row($"Shortcut{areaWarpId}").On(Ground.Plate);
        plate.Node.Add(new WorldMapShortcutIcon(plate) { m_areaWarpId = areaWarpId });
    }

    public void OnClickWarp()
    {
        // Blocks taps while help is open or the area changes.
        if (_screen?.CheckFocus() == true)
        {
            _screen.TapShortcutWarpButton(_place);
        }
    }

    protected override void Started()
    {
        _screen = Node.GetAbove<WorldMapControl>();
        _place = Stage.WorldMapAreaDataList.FirstOrDefault(place => place.m_id == m_areaWarpId);
        if (_screen is null || _place is null)
        {
            Node.Active = false;
            return;
        }
        // CanAfford and the price below need the cost that WorldMapControl.Started stores, so that
        // has to run first.
        _button.IsEnabled = _place is { m_samePlace: false, m_enable: true, m_hasTransStone: true } && _screen.CanAfford;
        // When disabled, the name's tone tells the player's own place from one that cannot be
        // reached.
        _label.Text = _button.IsEnabled ? _place.m_name : (_place.m_samePlace ? Tone.Good : Tone.Disabled).Mark(_place.m_name);
        _cost.Text = WarpLook.Priced(Texts.MAP_WARP_FOR, _screen.m_cost);
        // Hides the whole row, coin included.
        _cost.Node.Parent!.Active = _button.IsEnabled;
        _message.Active = Stage.m_tutorialFlag && _button.IsEnabled;
    }
}
