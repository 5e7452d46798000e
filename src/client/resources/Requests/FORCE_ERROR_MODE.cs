namespace yxMobile;

/// <summary>Testers let requests fail.</summary>
public enum FORCE_ERROR_MODE
{
    FORCE_ERROR_MODE_NONE
}
