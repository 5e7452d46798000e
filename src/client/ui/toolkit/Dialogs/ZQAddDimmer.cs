namespace yxMobile;

/// <summary>Darkens what lies behind its dialog, from the dialog's first frame to its end.</summary>
public sealed class ZQAddDimmer : Behaviour
{
    public Template? m_dimmer;
    public Template? m_dimmerColorPrefab;
    public bool m_enableDimmerColor;
    public Colour m_dimmerColor = Tones.AsDrawn;

    /// <summary>At <see cref="m_dimmerDepth"/> instead of just below the dialog.</summary>
    public bool m_useDimmerDepth;

    public int m_dimmerDepth;

    /// <summary>A touch outside the dialog cancels it.</summary>
    public bool m_touchToDlgClose;

    /// <summary>Null before the first frame.</summary>
    public Node? dimmer { get; private set; }

    /// <summary>These three count until the first frame.</summary>
    public void UseDimmerColor() => m_enableDimmerColor = true;

    [Spare]
    public void UseDimmerColor(Colour c) => (m_dimmerColor, m_enableDimmerColor) = (c, true);

    public void OnClick_Dimmer()
    {
        if (m_touchToDlgClose)
        {
            Node.Get<ZQDialogResult>()?.OnClickClose();
        }
    }

    protected override void Started()
    {
        Template? template = m_enableDimmerColor && m_dimmerColorPrefab is not null ? m_dimmerColorPrefab : m_dimmer;
        if (ZQUITools.OpenPrefab(Node.Parent, template, once: false, relayDepth: false) is not { } opened)
        {
            return;
        }
        dimmer = opened;
        opened.Index = Node.Index;
        opened.LocalPosition = opened.LocalPosition with { Z = Node.LocalPosition.Z };
        if (Node.Get<Panel>() is { SortingOrder: { } order } && opened.Get<Panel>() is { } panel)
        {
            panel.SortingOrder = order;
        }
        if (opened.Get<ZQDimmer>() is { } touched)
        {
            touched.m_owner = Node;
        }
        ZQUITools.SetDepth(opened, m_useDimmerDepth ? m_dimmerDepth : ZQUITools.GetDepth(Node) - Math.Max(1, ZQUITools.GetMaxDepth(opened)));
        if (m_enableDimmerColor && opened.GetBelow<Button>() is { } button)
        {
            button.NormalColour = button.HoverColour = button.PressedColour = m_dimmerColor;
            button.Refresh();
        }
    }

    /// <summary>A dialog that its owner hides and keeps must not go on taking all touches.</summary>
    protected override void TurnedOff() => ZQUITools.SetObjActive(dimmer, false);

    protected override void TurnedOn() => ZQUITools.SetObjActive(dimmer, true);

    protected override void Destroyed() => Scene.Destroy(dimmer);
}
