namespace yxMobile;

/// <summary>Testers let requests fail.</summary>
public enum FORCE_ERROR_MODE
{
    NONE,

    /// <summary>Blocks are dropped after they were checked.</summary>
    BLOCK,

    /// <summary>Files have a wrong size.</summary>
    DATA_SIZE,

    /// <summary>Blocks never arrive.</summary>
    LOST
}
