namespace yxMobile;

/// <summary>Plain shapes that stand in for models which take long to load.</summary>
public sealed partial class DrawObjectManager
{
    /// <summary>Seconds after the first image without silhouettes: then everybody is loading.</summary>
    public const float MAPIN_SILHOUETTE_NO_DISP_SEC = 10;

    private const float SilhouetteWaitSec = 1;
    private const float SilhouetteHiddenSec = 10;

    /// <summary>Of the shapes as they are made.</summary>
    private const float SilhouetteRadius = 20;

    /// <returns>Null when this character gets none now.</returns>
    public Node? createSilhouetteObject(DrawObjectManagerObject obj)
    {
        if ((obj.IsScenery && obj.isStateFlag_NoRotate()) || !isDispSilhouette() || m_proceedTime < MAPIN_SILHOUETTE_NO_DISP_SEC)
        {
            return null;
        }
        (string kind, string prefix) = obj.isMonster() ? ("Monster", "SM") : obj.isNPC() ? ("NPC", "SN") : ("PC", "SC");
        string form = m_silhouetteType == SILHOUETTE_TYPE.SOUL ? "2" : "";
        if (ZQResources.Load<Node>($"Silhouette/SilhouetteCharacter{kind}{form}")?.Copy(Scene.Find("LinkCharacters")) is not { } silhouette)
        {
            return null;
        }
        silhouette.LocalScale = new(silhouette.LocalScale.X * obj.m_modelRadiusXZ * obj.getModelScale() / 100 / SilhouetteRadius);
        silhouette.Name = $"{prefix} {obj.m_name} {obj.m_characterId}";
        silhouette.GetOrAdd<ORVCharacterInfo>().Initialize(obj.m_characterGroupId, obj.m_characterId);
        return silhouette;
    }

    /// <summary>A character in view still waits for its model.</summary>
    private void AwaitModel(DrawObjectManagerObject dobj, float seconds)
    {
        if (dobj.m_silhouetteObject is not null || !dobj.m_inDrawList || dobj.m_sprite!.isModelDrawReadyCreated())
        {
            return;
        }
        dobj.m_silhouetteWaitTime += seconds;
        if (dobj.m_silhouetteWaitTime >= SilhouetteWaitSec)
        {
            dobj.m_silhouetteObject = createSilhouetteObject(dobj);
            dobj.updateSilhouettePos(dobj.m_nowPos);
            dobj.updateSilhouetteRotate(dobj.m_nowRotate);
        }
    }

    /// <returns>True while the silhouette shows in place of a model that is ready.</returns>
    private bool ShowSilhouette(DrawObjectManagerObject dobj)
    {
        if (dobj.m_silhouetteObject is not { } silhouette)
        {
            return false;
        }
        dobj.m_silhouetteShowTime += FrameTime.Delta;
        bool ready = dobj.m_sprite!.isModelDrawReadyCreated();
        if (ready && dobj.m_silhouetteShowTime >= m_silhouetteShowTime)
        {
            dobj.destroySilhouette();
            return false;
        }
        silhouette.Active = true;
        return ready;
    }

    /// <param name="givesUp">The silhouette also goes when the model does not come.</param>
    private void HideSilhouette(DrawObjectManagerObject dobj, bool givesUp)
    {
        if (dobj.m_silhouetteObject is not { } silhouette)
        {
            return;
        }
        silhouette.Active = false;
        bool over = dobj.m_sprite!.isModelDrawReadyCreated()
            ? (dobj.m_silhouetteShowTime += FrameTime.Delta) >= m_silhouetteShowTime
            : givesUp && (dobj.m_silhouetteHideTime += FrameTime.Delta) >= SilhouetteHiddenSec;
        if (over)
        {
            dobj.destroySilhouette();
        }
    }
}
