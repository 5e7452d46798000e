using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>Holds the dialogs of the deletion, over every window.</summary>
internal static class AccountDeletePanel
{
    public const string Path = "prefabs/orvLUMO/Account/AccountDeletePanel";

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Panel());
}
