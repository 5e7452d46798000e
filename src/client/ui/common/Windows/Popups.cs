namespace yxMobile;

/// <summary>Dialogs that belong to a window and end with it.</summary>
public static class Popups
{
    /// <param name="owner">Null for the field.</param>
    /// <param name="depth">Above the owner.</param>
    public static T Open<T>(Node? owner, string path, int depth) where T : Component =>
        ZQUITools.OpenPrefab(owner, Template.Find(path), addDepth: depth)?.Get<T>()
        ?? throw new InvalidOperationException($"{path} cannot be opened as {typeof(T).Name}.");

    /// <summary>A dialog that stays with its window and is shown again and again.</summary>
    /// <param name="depth">Above the window.</param>
    public static (CommonHelpWindowControl Control, WindowFrame Frame) Standing(Node root, string name, int depth, string sign, ButtonKind kind)
    {
        Node holder = DepthStep.Layer(root, name, depth), window = DepthStep.Layer(holder, "Popup", 0);
        holder.Get<Panel>()!.Fill();
        window.Get<Panel>()!.Fill();
        WindowFrame frame = window.Dialog(sign, kind);
        Label message = frame.Body.Paragraph("Message", style: TextStyle.Button with { Line = TextStyle.Title.Line }).Aligned(Pivot.Centre);
        window.Active = false;
        return (holder.Add(new CommonHelpWindowControl { m_window = window, m_message = message, m_isSetAnchorSafeArea = false }), frame);
    }
}
