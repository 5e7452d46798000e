namespace yxMobile;

/// <summary>Lays out some grids and tables once, in the frame after it was turned on.</summary>
[Spare]
public class ZQRepositionContainer : Behaviour
{
    public Node?[] m_list = [];

    public void Reposition()
    {
        Enabled = false;
        foreach (Node? go in m_list)
        {
            Reposition(go);
        }
    }

    public static void Reposition(Node? go)
    {
        if (go.Live())
        {
            go.Get<Grid>()?.Reposition();
            go.Get<Table>()?.Reposition();
        }
    }

    protected override void Frame() => Reposition();
}
