namespace yxMobile;

/// <summary>One condition of a recruitment on a coloured tag, which is as wide as its text.</summary>
public sealed class PartyConditionElement : Behaviour
{
    private readonly Label m_label;

    private PartyConditionElement(Label label) => m_label = label;

    /// <summary>Shows these conditions in place of those before. Nothing is built anew while they are the same.</summary>
    public static void Show(Flow tags, IReadOnlyList<string> texts)
    {
        List<PartyConditionElement> shown = [];
        tags.Node.CollectBelow(shown);
        if (shown.Count != texts.Count)
        {
            tags.Clear();
            shown = [.. texts.Select(_ => Create(tags))];
        }
        for (int i = 0; i < texts.Count; i++)
        {
            shown[i].SetLabel(texts[i]);
        }
    }

    public void SetLabel(string text) => ZQUITools.SetLabel(m_label, text);

    private static PartyConditionElement Create(Flow tags)
    {
        Label label = tags.Badge("Condition", "", Tones.Info);
        label.Node.Parent!.Get<Flow>()!.Aligned(Pivot.Left);
        return label.Node.Add(new PartyConditionElement(label));
    }
}
