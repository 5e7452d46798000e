namespace yxMobile;

/// <summary>One of the dialogs on the way to the account's deletion.</summary>
public interface IAccountDeleteDialog
{
    DeleteDialogState State { get; }

    void init();

    /// <summary>Takes it away.</summary>
    void release();

    /// <summary>Each frame while it is open.</summary>
    void proceed();
}
