namespace yxMobile;

/// <summary>The small buff icons of a character in the world, eight in a row: on its name board, and in the target panel.</summary>
/// <remarks>The first icon stands on its node; the rows grow to the right and down.</remarks>
public sealed class BuffIconListBar : Behaviour
{
    private const int Pitch = 24, PerRow = 8;

    private readonly List<int> _iconNumbers = [];
    private uint _keyId;

    /// <summary>Its room in a flow, which follows the rows; null on a name board.</summary>
    private Flow? _room;

    /// <summary>Of the icons.</summary>
    public int Depth { get; init; }

    public static BuffIconListBar Create(Flow place)
    {
        Flow room = place.Row("Buffs");
        room.Widget.Pivot = Pivot.TopLeft;
        return room.Node.Add("Icons", Pitch / 2f, -Pitch / 2f).Add(new BuffIconListBar { Depth = room.Depth, _room = room });
    }

    /// <param name="keyId">The same key as before says that nothing has changed; 0 says nothing.</param>
    public void SetBuffList(DrawObjBuffData[]? list, uint keyId)
    {
        if (keyId != 0 && keyId == _keyId)
        {
            return;
        }
        if (!Shows(list))
        {
            ClearBuffIcons();
            foreach (DrawObjBuffData buff in list.AsSpan())
            {
                AddIcon(buff.m_iconNo);
            }
        }
        _keyId = keyId;
    }

    public void ClearBuffIcons()
    {
        _keyId = 0;
        _iconNumbers.Clear();
        _room?.High(0);
        while (Node.Children.Count > 0)
        {
            Scene.DestroyNow(Node.Children[0]);
        }
    }

    private bool Shows(ReadOnlySpan<DrawObjBuffData> list)
    {
        bool same = list.Length == _iconNumbers.Count;
        for (int i = 0; same && i < list.Length; i++)
        {
            same = list[i].m_iconNo == _iconNumbers[i];
        }
        return same;
    }

    private void AddIcon(int number)
    {
        (int row, int column) = Math.DivRem(_iconNumbers.Count, PerRow);
        Node icon = Node.Add($"buff {_iconNumbers.Count}", column * Pitch, -row * Pitch);
        icon.Layer = Node.Layer;
        icon.Sprite(GuiImage.getItemIconSpriteName(BuffController.ImageOf(number)), Depth).SetSize(Pitch, Pitch);
        _iconNumbers.Add(number);
        _room?.High((row + 1) * Pitch);
    }
}
