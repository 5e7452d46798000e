/*
 * Shows the loading bar at 0, 35 and 90 percent, one step for each.
 */
using yxMobile;

namespace Scenes.Frontend;

/// <summary>The bar that fills while a zone is fetched.</summary>
public sealed class LoadingDemo : Demo
{
    public override void Build()
    {
        foreach (int percent in new[] { 0, 35, 90 })
        {
            Step($"{percent} percent", () =>
            {
                LoadingControl view = Sample.Show(LoadingControl.Path).Get<LoadingControl>()!;
                // Whole-number division makes each piece five percent: 35 gives 7 of 20, and 90
                // gives 18.
                view.setInfoText($"データを読み込み中です ({percent / 5}/20)");
                view.setViewProgress(percent * UI_ProgressBar.RESOLUTION_1PERCENT);
            });
        }
    }
}
