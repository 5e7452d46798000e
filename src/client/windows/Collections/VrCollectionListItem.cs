namespace yxMobile;

/// <summary>One picture in the list of its set. What is not owned keeps its name to itself.</summary>
public sealed class VrCollectionListItem : Behaviour
{
    private const string Unknown = "???";

    private readonly Label _name;

    private VrCollectionListItem(Flow row) => _name = row.Text("Name").Grow();

    public void Init(CCollectionWindow.CollectionItemDataSet item) =>
        _name.Toned(item.isOwn ? Tone.Main : Tone.Disabled).Text = item.isOwn ? item.itemTitle : Unknown;

    internal static Action<CCollectionWindow.CollectionItemDataSet> Build(Flow row) => row.Node.Add(new VrCollectionListItem(row)).Init;
}
