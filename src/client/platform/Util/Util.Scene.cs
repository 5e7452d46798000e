namespace util;

/// <summary>Changes between the scenes of the title and the game.</summary>
public static partial class Util
{
    public static readonly string[] kiln_scene_name = ["title", "Game"];
    public static int kiln_scene_no = -1;

    private const int GameScene = 1;

    private static bool checkSceneChange;

    /// <summary>Asked for, and the new scene has not started yet.</summary>
    public static bool isSceneChange() => checkSceneChange;

    /// <summary>The change itself follows in <see cref="sceneChangeProceed"/>.</summary>
    /// <param name="from">Who asks; a label for readers.</param>
    public static void changeScene(int scene_no, string from)
    {
        kiln_scene_no = scene_no;
        checkSceneChange = true;
    }

    /// <summary>Starts the game anew, as after the start of the program.</summary>
    public static void restartScene(string from)
    {
        Launcher.SetFirst();
        changeScene(GameScene, from);
    }

    /// <summary>Every frame.</summary>
    public static void sceneChangeProceed()
    {
        if (!isSceneChange())
        {
            return;
        }
        SoundManager.ClearInstance();
        Services.Find<GameDataSet>(INSTANCEID.GAMEDATASET)?.onSceneChange();
        Scene.Load(kiln_scene_name[kiln_scene_no]);
    }

    /// <summary>The new scene has started.</summary>
    public static void endSceneChange() => checkSceneChange = false;
}
