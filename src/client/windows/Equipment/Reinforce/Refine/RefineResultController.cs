/*
 * Carries one refining from the wait to its result: Init starts the inherited wait, and
 * RefineCommandResult hands the code to Take, which accepts it only while that wait runs.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>Shows the refined item. Its new extra values follow in a window of their own.</summary>
public sealed class RefineResultController : ForgeResultController
{
    public const string Path = "Refine/RefineResult";

    private readonly Label _name;

    private RefineResultController(Node root) : base(root, "glyph_auto-fix")
    {
        Window.Header.Text("Title", Texts.FORGE_REFINED, TextStyle.Title, Tone.Title);
        _name = Window.Body.Text("Name").Aligned(Pivot.Centre);
    }

    public void Init(ItemDataSet baseItem) => Wait(baseItem);

    public void RefineCommandResult(int result)
    {
        // Null means there is nothing to show, be it a request still in progress, a failure or an
        // item that is gone; Take has dealt with these itself.
        if (Take(result) is { } item)
        {
            _name.Text = item.getName();
            Sounds.PlaySE(PlaySE_ID.QuestClear);
        }
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new RefineResultController(root)));
}
