namespace yxMobile;

/// <summary>A row for a chapter of the story: its name, how far it is, and whether a reward waits.</summary>
[Spare]
public sealed class VrQuestChapterItem : Behaviour
{
    private readonly Label _name, _status;
    private readonly Sprite _reward;

    public VrQuestChapterItem(Flow row)
    {
        _name = row.Text("Name", tone: Tone.Title).Grow();
        _status = row.Text("Status");
        _reward = row.Glyph("Reward", "glyph_treasure-chest", Tone.Title);
        row.Clickable();
    }

    public string nameLabel
    {
        set => _name.Text = value;
    }

    /// <summary>An empty one takes no room.</summary>
    public string statusLabel
    {
        set
        {
            _status.Text = value;
            _status.SetShown(value.Length > 0);
        }
    }

    public bool dispReward
    {
        set => _reward.SetShown(value);
    }

    public void setStatusLabelColor(float r, float g, float b) => _status.Colour = new(r, g, b, 1);

    public void SetKeyNavigationConstraintRoot(Node root, bool startsSelected)
    {
        ZQUIKeyNavigation way = Node.Get<ZQUIKeyNavigation>()!;
        (way.constraintRoot, way.startsSelected) = (root, startsSelected);
    }

    public void SetKeyNavigationEnabled(bool enable) => Node.Get<ZQUIKeyNavigation>()!.Enabled = enable;
}
