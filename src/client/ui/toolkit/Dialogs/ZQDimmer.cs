namespace yxMobile;

/// <summary>Takes the touches outside a dialog and tells the dialog.</summary>
public sealed class ZQDimmer : Behaviour
{
    /// <summary>Cannot be seen until its button gets a colour.</summary>
    public static readonly Template Plain = new("Dimmer", Build);

    public Node? m_owner;

    public void OnClick()
    {
        if (m_owner.Live())
        {
            m_owner.Tell("OnClick_Dimmer");
        }
    }

    private static void Build(Node root)
    {
        root.Panel();
        ZQDimmer dimmer = root.Add<ZQDimmer>();
        root.Add("Dimmer").Add(new Box { Colour = Tones.AsDrawn.WithAlpha(0) }).Fill().Click(dimmer.OnClick);
        root.Add(new FadeTween { From = 0, To = 1, Duration = Times.Dimmer, Curve = Times.Linear });
    }
}
