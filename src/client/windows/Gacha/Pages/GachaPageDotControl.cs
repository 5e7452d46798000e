/*
 * Keeps a row of dots in step with a set of pages: Init fixes how many are seen, and SetLighting
 * then marks one.
 */
namespace yxMobile;

/// <summary>Dots that tell how many pages there are and which one is shown.</summary>
public sealed class GachaPageDotControl : Behaviour
{
    private readonly List<Sprite> _dots = [];

    private GachaPageDotControl(Flow row) => Row = row;

    private Flow Row { get; }

    public static GachaPageDotControl Create(Flow flow)
    {
        Flow row = flow.Row("PageDots", Sizes.Small);
        return row.Node.Add(new GachaPageDotControl(row));
    }

    public void Init(int dotNum)
    {
        // Dots are added but not removed: after Init(3), Init(2) hides the third and keeps it for
        // reuse.
        while (_dots.Count < dotNum)
        {
            _dots.Add(Row.Icon($"dot {_dots.Count:D3}", PageDots.Off, Sizes.Base));
        }
        for (int i = 0; i < _dots.Count; i++)
        {
            _dots[i].SetShown(i < dotNum);
        }
    }

    public void SetLighting(int index)
    {
        for (int i = 0; i < _dots.Count; i++)
        {
            _dots[i].SpriteName = i == index ? PageDots.On : PageDots.Off;
        }
    }
}
