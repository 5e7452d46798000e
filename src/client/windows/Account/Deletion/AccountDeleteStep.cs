/*
 * Builds the window and the message label for the deletion dialogs, and keeps the State by which
 * they report. The buttons or a subclass's proceed change that state; no event is raised, so the
 * caller has to read it. The dialog stays up until release destroys its node.
 */
namespace yxMobile;

/// <summary>The paper that all dialogs of the deletion stand on. Keys begin at the way back.</summary>
public abstract class AccountDeleteStep : BaseFrameBehaviour, IAccountDeleteDialog
{
    protected AccountDeleteStep(Node root)
    {
        Window = root.Dialog("glyph_trash-can", ButtonKind.Danger);
        Message = Window.Body.Paragraph("Message", style: TextStyle.Strong);
    }

    public DeleteDialogState State { get; protected set; }

    protected WindowFrame Window { get; }

    protected Label Message { get; }

    public override bool CheckFocus() => IsOn && Window.Focus.IsTop;

    /// <summary>
    /// Overrides call this first, or an answer given earlier would still stand.
    /// </summary>
    public virtual void init() => State = DeleteDialogState.OPEN;

    public void release() => Scene.Destroy(Node);

    public virtual void proceed()
    {
    }

    protected Button AddCancel()
    {
        Button cancel = Window.Footer.Button("Cancel", Texts.HINT_BACK).Cancels();
        cancel.OnClick.Add(() => State = DeleteDialogState.CANCEL);
        return cancel;
    }

    protected Button AddDelete(string text)
    {
        Button delete = Window.Footer.Button("Delete", text, ButtonKind.Danger);
        delete.OnClick.Add(() => State = DeleteDialogState.DELETE);
        return delete;
    }
}
