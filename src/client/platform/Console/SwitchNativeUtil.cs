namespace util;

/// <summary>What a handheld console would answer. There is none here, so no word is rejected.</summary>
public static class SwitchNativeUtil
{
    public static int StartBrowser(string url, string appver, int maxCharaLevel, string token) => 0;

    public static void StartECShop()
    {
    }

    public static void InitializeProfanityFilter()
    {
    }

    public static bool CheckFreeCommunication(bool showUI) => true;

    public static bool NetworkRequest() => true;

    public static string GetPseudoDeviceId() => "";

    public static bool CheckProfanityWords(string word) => false;

    /// <summary>Takes off the white space at the end, no more.</summary>
    public static string MaskProfanityWordsInText(string text) => text.TrimEnd();

    public static string? ShowSwKeyboard(int kind, bool multiline, string guide) => null;
}
