/*
 * Registers, when the module loads, a template with a title text and one button that has the first
 * focus; its click switches the game to the CONNECT_ACCOUNT mode, and the component itself keeps
 * no state.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The game's name and one button that signs in anew.</summary>
public sealed class GameStartTitle : Behaviour
{
    public const string Path = "GameStartTitle";

    private const int Width = 300;

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root =>
    {
        root.Panel(10).Fill();
        root.Add<GameStartTitle>();
        root.Text("Name", "Fernhollow", TextStyle.Logo, Tones.PaperLight, 0, 80).Outlined(5);
        Button again = root.TextButton("Again", Texts.START_TRY_AGAIN, ButtonKind.Yes, 0, -80, Width, static () =>
            Game.setGameMode(GameDataSet.GAMEMODE.CONNECT_ACCOUNT, nameof(GameStartTitle))).Loose();
        root.Add(new FocusScope { First = again.Node });
    });
}
