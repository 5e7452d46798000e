using yxMobile;

namespace Scenes.Play;

/// <summary>With the setting "Opening" the film shows on each way into the world: skipped, and when it cannot be had.</summary>
public sealed class OpeningFilmDemo : PlayDemo
{
    private const string Film = "MV000001";

    private IOpenning Opening => Play.Game.m_opening!;

    protected override void Steps()
    {
        Act("the film", () =>
        {
            Play.World.HasOpening = true;
            Play.Game.m_OpWindow2.updateOptionValue(GameOptionDataSet.SaveData.ID_OPENING_ENABLE, 1);
            Play.LogOutAndIn(until: static () => Playthrough.Find<VideoPlayer>() is { Playing: true });
            Play.Run(4);
        });
        Check("it came to the device", static () => CacheLib.isExist(Film, ""));
        Act("any key shows the way out", () =>
        {
            Play.Press(KeyCode.Space);
            Play.Run(1);
        });
        Check("it goes on until then", () => Opening.isPlaying());
        Act("skipped", () =>
        {
            Play.Press(KeyCode.Escape);
            Play.UntilInWorld();
        });
        Check("the player is free", () => Opening.isPlayed() && Play.Game.m_controlMode == GameDataSet.CTRLMODE_NORMAL && Playthrough.Find<VideoPlayer>() is null);
        Act("a slow download", () =>
        {
            CacheLib.delete(Film, nameof(OpeningFilmDemo));
            Play.LogOutAndIn(until: static () => Playthrough.Find<ResizableConfirmDialog>() is not null, beforeStart: () => Play.World.Faults.Silent = true);
            Play.Run(0.5);
        });
        Act("not waited for", () =>
        {
            Play.World.Faults.Silent = false;
            Play.Press(KeyCode.Return);
            Play.UntilInWorld();
        });
        Act("it cannot be had", () =>
        {
            Play.World.Faults.LostFile = Film;
            Play.LogOutAndIn();
        });
        Check("the game starts without it", () => !Opening.isPlayed() && !CacheLib.isExist(Film, ""));
    }
}
