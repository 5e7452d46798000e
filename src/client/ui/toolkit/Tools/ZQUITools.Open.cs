namespace yxMobile;

/// <summary>Opens windows, dialogs and rows from their templates.</summary>
public static partial class ZQUITools
{
    private const float OpeningTime = 0.2f, SmallestScale = 0.01f;

    /// <param name="parent">Null for the safe area of the interface.</param>
    /// <param name="once">Returns a copy that is open already, as it is.</param>
    /// <param name="relayDepth">Counts the depth from the parent's instead of the template's own.</param>
    /// <returns>Null without a template or an interface.</returns>
    /// <remarks>Templates are built in the present language, with its font and its pictures.</remarks>
    public static Node? OpenPrefab(Node? parent, Template? template, bool once = false, bool relayDepth = true, int addDepth = 0)
    {
        parent = parent.Live() ? parent : null;
        if (template is null || (parent ?? FindUIRoot(true) ?? FindUIRoot(false)) is not { } place)
        {
            return null;
        }
        if (once && GetOpenedPrefab(parent, template) is { } open)
        {
            return open;
        }
        Node copy = template.Open(place);
        SetDepth(copy, (relayDepth ? GetDepth(parent) : GetDepth(copy)) + addDepth);
        return copy;
    }

    /// <summary>The copy that is open below the parent, or anywhere without one. One that got another name is not found.</summary>
    public static Node? GetOpenedPrefab(Node? parent, Template template) => FindChild(parent, $"{template.Name}(Clone)");

    [Spare]
    public static bool IsOpenedPrefab(Node? parent, Template template) => GetOpenedPrefab(parent, template) is not null;

    /// <summary>It grows from nothing, from its first frame on.</summary>
    public static void AddOpenDialogScaleTween(Node? obj)
    {
        if (obj.Live())
        {
            ScaleTween tween = Tween.Begin<ScaleTween>(obj, OpeningTime);
            (tween.From, tween.To) = (new(SmallestScale, SmallestScale, 1), Vector3.One);
            obj.LocalScale = tween.From;
        }
    }

    /// <param name="delay">Seconds.</param>
    public static void AddOpenDialogAlphaTween(Node? obj, float delay)
    {
        if (obj.Live())
        {
            FadeTween tween = Tween.Begin<FadeTween>(obj, OpeningTime);
            (tween.From, tween.To, tween.Delay) = (0, 1, delay);
            tween.Sample(0, false);
        }
    }
}
