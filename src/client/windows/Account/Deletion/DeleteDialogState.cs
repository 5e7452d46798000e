namespace yxMobile;

public enum DeleteDialogState
{
    OPEN = 0,

    /// <summary>The player backed out.</summary>
    CANCEL = 1,

    /// <summary>On to the next dialog.</summary>
    DELETE = 2
}
