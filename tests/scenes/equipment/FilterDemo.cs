/*
 * Opens the filter window on a setting that the demo keeps, makes the same choices twice, and
 * closes it first by dismissing and then by applying. Because _setting is shared with the window,
 * the checks can read from it what was applied.
 */
using util;
using yxMobile;

namespace Scenes.Equipment;

/// <summary>The filter of the equipment lists: a choice for each side, kinds of equipment, and closing without applying.</summary>
public sealed class FilterDemo : Demo
{
    private readonly FilterWindowControl.FilterSetting _setting = new();

    public override void Build()
    {
        Step("open", () =>
        {
            FilterWindowControl window = FilterWindowControl.Create(Sample.Open());
            // The key -1 stands for no choice, which is why DownId is expected to be -1 at the
            // end.
            Dictionary<int, string> offered = new() { [-1] = Texts.MES_INDEX_COMMON_NOTHING_STR };
            foreach ((int id, int name) in EquipFilterList.FilterList)
            {
                offered.Add(id, Util.getGameMessage(name));
            }

            window.Init(offered, _setting, Texts.MES_INDEX_EQUIP_BASE_FILTER_WARNING, constraintRoot: null);
            window.Open();
        });
        Step("choices", static () => Click("Up"));
        Step("attack", static () => Click("Toggle3"));
        Step("another side", static () => Click("Down"));
        Step("chests", static () => Click("BODY"));
        Step("closed", static () => Click("Dismiss"));
        Check("nothing was applied", () => !_setting.IsSet);
        Step("applied", static () =>
        {
            // Opens the same window again without a new Init.
            Scene.Find("UI Root")!.GetBelow<FilterWindowControl>(true)!.Open();
            Click("Up");
            Click("Toggle3");
            Click("BODY");
            Click("Apply");
        });
        // 16 is the single bit 1 << 4, so BODY must be the only kind selected.
        Check("attack and chests", () => _setting is { UpId: 3, DownId: -1, SelectedEquipPointBits: 16 });
    }

    /// <summary>
    /// Runs the button's handler directly, without a pointer or any waiting.
    /// </summary>
    private static void Click(string name) => Scene.Find(name)!.Get<Button>()!.OnClick.Run();
}
