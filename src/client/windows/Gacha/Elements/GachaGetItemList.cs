namespace yxMobile;

/// <summary>What a play has brought, on paper: one prize large in the middle, several as tiles.</summary>
public sealed class GachaGetItemList : Behaviour
{
    private const int Columns = 5, TileWidth = 94; // the ten of a lottery in two rows

    private readonly Flow _single, _tiles;
    private readonly ScrollColumn _several;

    private GachaGetItemList(Flow paper)
    {
        _single = paper.Column("Single").Holding(Pivot.Centre).Grow();
        _several = paper.ScrollColumn("Several");
        _tiles = _several.Content.Grid(Columns, "Tiles", Sizes.Small);
    }

    public static GachaGetItemList Create(Flow flow)
    {
        Flow paper = flow.Pile("GetItemList").On(Ground.Paper).Grow();
        return paper.Node.Add(new GachaGetItemList(paper));
    }

    public void Clear()
    {
        _single.Clear();
        _tiles.Clear();
        _several.ToTop();
    }

    internal Flow AddTile(string name, bool isAlone) => isAlone
        ? _single.Column(name).Holding(Pivot.Top)
        : _tiles.Column(name, Sizes.Small).Wide(TileWidth).Holding(Pivot.Top).Aligned(Pivot.Top);
}
