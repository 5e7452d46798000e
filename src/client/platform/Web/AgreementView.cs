namespace util;

/// <summary>The device's own view of the terms of use. The game shows them in a window of its own instead.</summary>
[Spare]
public static class AgreementView
{
    public static void ShowAgreementView(string url)
    {
    }

    public static void ReleaseView()
    {
    }

    public static void release()
    {
    }
}
