namespace util;

/// <summary>What a handheld console would answer. There is none here, so no word is rejected.</summary>
public static class SwitchNativeUtil
{
    public static bool CheckProfanityWords(string word) => false;

    /// <summary>Takes off the white space at the end, no more.</summary>
    public static string MaskProfanityWordsInText(string text) => text.TrimEnd();
}
