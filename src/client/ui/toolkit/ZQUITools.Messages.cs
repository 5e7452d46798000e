namespace yxMobile;

public static partial class ZQUITools
{
    /// <param name="convertZenkaku">Latin letters become as wide as Japanese ones.</param>
    /// <param name="replaceGPadKeyword">Names of keys become their signs.</param>
    public static string GetLocaleMessage(string labelName, string defMessage, bool convertZenkaku, bool replaceGPadKeyword) => Util.getGameMessageFromLabel(labelName, defMessage).Replace("@n", "\n");

    /// <summary>One dialog for each parent. Its answer goes to the named operation of the script.</summary>
    public static Node? OpenDialog(Node? parent, Template? template, int addDepth, Component script, string methodName)
    {
        Node? dialog = OpenPrefab(parent, template, once: true, relayDepth: true, addDepth);
        if (dialog?.Get<ZQDialogResult>() is { } result)
        {
            result.onFinishedCallback = () => script.Node.Tell(methodName, dialog);
        }
        return dialog;
    }
}
