/*
 * Gathers one snapshot of the user interface and of the characters, and turns it into bytes for
 * the inspector's socket. Write first decides whether the player is in the world, since Me and
 * Others rely on a game that is there, then calls the helpers and serializes what they return.
 * Nothing is kept between calls. The inspector posts Write to the main thread, because it reads
 * live scene objects.
 */
using System.Numerics;
using System.Text.Json;
using Kit;
using yxMobile;

namespace Desktop;

/// <summary>What a player sees now, as one line of JSON. Places on the screen are pixels from the upper left corner.</summary>
internal static class ScreenReport
{
    /// <summary>
    /// A label must be drawn with more than this alpha to be reported; one at exactly 0.2 is left
    /// out.
    /// </summary>
    private const float Faint = 0.2f;

    /// <summary>Above a character's feet, where a click hits it.</summary>
    private static readonly Vector3 s_waist = new(0, 15, 0);

    public static byte[] Write()
    {
        GameDataSet? game = Services.Find<GameDataSet>(INSTANCEID.GAMEDATASET);
        // Main mode alone is not enough: the progress bar must be complete and the player's own
        // character must have its engine object. This also proves that game is not null for the
        // calls with game! below.
        bool isInWorld = game is not null && game.getGameMode() == GameDataSet.GAMEMODE.MAIN && game.m_progBar.isComplete()
            && game.m_myCharacter?.getEngineObject() is not null;
        var report = new
        {
            mode = game?.getGameMode().ToString(),
            window = FocusScope.Top?.Node.Name,
            takesSteps = isInWorld && game is { m_controlMode: GameDataSet.CTRLMODE_NORMAL, m_eventCameraId: GameDataSet.EVENTCAMERA_ID_NONE },
            missing = BuiltIn.Missing,
            controls = Controls(),
            texts = Texts(),
            me = isInWorld ? Me(game!) : null,
            others = isInWorld ? Others(game!) : [],
        };
        // The line break ends the reply, so that a caller can read one line for each line it sent.
        return [.. JsonSerializer.SerializeToUtf8Bytes(report), (byte)'\n'];
    }

    /// <summary>All that a click would reach.</summary>
    private static List<object> Controls()
    {
        List<TouchArea> areas = [];
        UiRoot.Current?.Node.CollectBelow(areas);
        List<object> controls = [];
        foreach (TouchArea area in areas)
        {
            // An area that is closed, or whose layer has no event camera with a Camera, has no
            // place to click and is skipped.
            if (!TouchArea.IsOpen(area.Node) || EventCamera.Find(area.Node.Layer)?.Node.Get<Camera>() is not { } camera)
            {
                continue;
            }
            RectF place = area.Place;
            // The middle of the area, taken from its own space through the world to the screen: X
            // -50 with Width 100 gives a local X of 0.
            Vector3 at = camera.WorldToScreen(Vector3.Transform(new(place.X + place.Width / 2, place.Y + place.Height / 2, 0), area.Node.LocalToWorld));
            // An area is listed only if a click on its middle would reach that very node, so one
            // whose middle is covered by another is left out.
            if (EventCamera.At(at.AsVector2()) == area.Node)
            {
                List<Label> labels = [];
                area.Node.CollectBelow(labels);
                // WorldToScreen counts Y from the bottom and the report from the top: with a
                // height of 720, 700 becomes 20.
                controls.Add(new { name = area.Node.Name, text = string.Join(' ', labels.Select(static label => label.Text)), x = (int)at.X, y = Screen.Height - (int)at.Y });
            }
        }
        return controls;
    }

    private static string[] Texts() =>
    [
        .. Panel.All.SelectMany(static panel => panel.Widgets).OfType<Label>().Where(static label => label.Text.Length > 0 && label.DrawnAlpha > Faint)
            .Select(static label => label.UseCodes ? Label.Strip(label.Text) : label.Text),
    ];

    private static object Me(GameDataSet game)
    {
        // Without a main camera the view counts as straight along Z.
        Vector3 at = game.m_myPos.m_value, ahead = Camera.Main?.Node.Forward ?? Vector3.UnitZ;
        return new
        {
            x = at.X,
            z = at.Z,
            hp = game.getMyHp(),
            fights = game.isBattleMode(),
            looksX = -ahead.X,
            looksZ = ahead.Z, // the world's X is mirrored
        };
    }

    private static List<object> Others(GameDataSet game)
    {
        DrawObjectManager characters = Objects;
        List<object> others = [];
        for (int i = 0; i < characters.getCharaListNum(); i++)
        {
            if (characters.getCharaByIndex(i) is { } one && one.m_characterId != game.m_myCharacterId)
            {
                Vector3 at = one.m_nowPos.m_value;
                // Character positions have the opposite X to the scene: a character at (10, 0, 5)
                // is looked up at (-10, 15, 5). The reported x and z stay unmirrored, as in Me.
                Vector3 seen = MainCameraUtil.WorldToScreenPointFromMainCamera((at + s_waist) with { X = -at.X });
                others.Add(new
                {
                    name = one.m_name,
                    id = one.m_characterId,
                    hp = one.m_hp,
                    x = at.X,
                    z = at.Z,
                    isChosen = one.Is(characters.getSelectGroupId(), characters.getSelectCharacterId()),
                    screenX = seen.Z > 0 ? (int)seen.X : -1,
                    screenY = seen.Z > 0 ? Screen.Height - (int)seen.Y : -1,
                });
            }
        }
        return others;
    }
}
