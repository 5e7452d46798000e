namespace yxMobile;

/// <summary>How far a load is.</summary>
public enum DownloadState
{
    None, Loading, Complete, Error, ErrorRetryOver
}
