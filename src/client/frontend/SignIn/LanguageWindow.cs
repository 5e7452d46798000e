using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>Offers the languages of the game. Another one starts the game anew.</summary>
internal sealed class LanguageWindow : Behaviour
{
    private const string Path = "AccountAuth/Language";
    private const int Width = 400, Step = Sizes.Button + Sizes.BetweenButtons;

    /// <summary>Each in its own language, so that everyone finds theirs.</summary>
    private static readonly (string Code, string Name)[] s_languages = [("ja", "日本語"), ("en", "English"), ("zh-tw", "繁體中文")];

    /// <summary>Asks before the restart, which would surprise somebody who plays; null for none.</summary>
    private Action<Action>? _ask;

    /// <summary>The name of the language that the game speaks.</summary>
    public static string Present => Array.Find(s_languages, static l => l.Code == BootOption.m_appliLanguage).Name ?? s_languages[0].Name;

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new LanguageWindow()).Build(root));

    /// <param name="ask">Gets the restart, and runs it when the player agrees.</param>
    public static void Open(Action<Action>? ask = null)
    {
        Node? window = ZQUITools.OpenPrefab(null, ZQResources.Load<Template>(Path), once: true, addDepth: 200);
        window?.Get<LanguageWindow>()?._ask = ask;
    }

    private void Build(Node root)
    {
        root.GetOrAdd<Panel>();
        root.Dimmer();
        Node window = root.Window(Util.getGameMessageFromLabel("SIGN_IN_LANGUAGE"), Width, 3 * Step + 120, () => Scene.Destroy(root), "sign_language");
        Node? present = null;
        for (int i = 0; i < s_languages.Length; i++)
        {
            (string code, string name) = s_languages[i];
            bool chosen = code == BootOption.m_appliLanguage;
            Button button = window.TextButton(code, name, chosen ? ButtonKind.Paper : ButtonKind.Plain, 0, Step - 36 - i * Step,
                Width - 2 * Sizes.WindowInside, () => Choose(code));
            present = chosen ? button.Node : present;
        }
        root.Get<FocusScope>()!.First = present;
    }

    private void Choose(string code)
    {
        Scene.Destroy(Node);
        if (code == LocalizeSettings.GetSelectedLanguage())
        {
            return;
        }
        if (_ask is null)
        {
            Restart();
        }
        else
        {
            _ask(Restart);
        }

        void Restart()
        {
            GameDataSet.clientAccountActionNotify(GameDataSet.ACCOUNT_ACTION_TYPE_CHANGE_LANGUAGE, 0, 0, 0, code, "");
            LocalizeSettings.SetSelectedLanguage(code);
            GameLoop.RebootGameLoop();
        }
    }
}
