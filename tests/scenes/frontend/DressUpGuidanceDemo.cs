/*
 * Sets the gacha tutorial to FINISHED, waits for the guidance picture that follows, and pages
 * through it to its end. The order matters: the close button is missing on the first page, so it
 * can be clicked only after "PageNext".
 */
using Scenes.Play;
using yxMobile;

namespace Scenes.Frontend;

/// <summary>The pictures that a character sees once, after its first draw.</summary>
public sealed class DressUpGuidanceDemo : PlayDemo
{
    protected override void Steps()
    {
        Act("first page", () =>
        {
            Play.Game.changeGachaTutorialStatus(GachaTutorialStatus.State.FINISHED);
            Play.Until(static () => Scene.Find("Page1001")?.Get<Picture>()!.Texture is not null, seconds: 20);
            Play.Run(0.5);
        });
        Check("it cannot be closed yet", static () => Scene.Find("GuidanceClose") is null);
        Act("last page", () =>
        {
            Play.Click(Scene.Find("PageNext")!);
            Play.Run(1);
        });
        Act("closed", () => Play.Click(Scene.Find("GuidanceClose")!));
        // Needs both: normal control mode again, and guidance no longer due for this character's
        // id.
        Check("it will not come again", () => Play.Game.m_controlMode == GameDataSet.CTRLMODE_NORMAL
            && !Play.Game.m_displayedDressupNaviIds.isDisplayEnable(Play.Game.m_myCharacterId));
    }
}
