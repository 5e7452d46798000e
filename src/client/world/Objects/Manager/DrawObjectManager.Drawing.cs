/*
 * Shows or hides the model of each character in the draw list, once a frame. draw first has
 * makeDrawCharaList rebuild the list, nearest to the camera first, then asks checkDraw about each
 * entry. Those refused go to Hide; the others appear as a silhouette or as a model with its shadow
 * and level of detail. Both model caches are drawn last.
 */
namespace yxMobile;

/// <summary>Draws the characters.</summary>
public sealed partial class DrawObjectManager
{
    // Units from the camera. The gap between them keeps a character at the border from changing in every frame.
    private const float FullDetailWithin = 1200, LowDetailBeyond = 1400;
    private const int FullDetail = 0;

    private static bool CutscenePlays => Cutscenes.IsPlaying();

    /// <summary>Whether the camera and the state of the game let the character show.</summary>
    public bool checkDraw(DrawObjectManagerObject dobj, bool isCutscenePlay)
    {
        CameraParam camera = Game.m_myCamera;
        // Overrides only the camera's switches for players and NPCs; the other reasons to hide
        // still apply to the selected target.
        bool forced = camera.m_isDrawForceTarget && IsSelected(dobj);
        if (dobj.isPC() && ((!camera.m_isDrawOtherPc && !forced) || (dobj.IsGMStatusHidden && !Game.m_ScreenShotControl.isDrawMyChara())))
        {
            return false;
        }
        if (dobj.isNPC() && ((!camera.m_isDrawNpc && !forced) || (Game.isBattleMode() && Game.isTutorialZone())))
        {
            return false;
        }
        if (!dobj.isMonster() && camera.StandsInHatOf(dobj.m_nowPos))
        {
            return false;
        }
        if (Game.m_eventCameraId == GameDataSet.EVENTCAMERA_ID_AUTO_EQUIP && !dobj.isMonster() && dobj.m_characterId != Game.m_myCharacterId)
        {
            return false;
        }
        // A cutscene hides everyone, monsters too.
        return !isCutscenePlay;
    }

    public void draw(int max, Graphics g)
    {
        makeDrawCharaList();
        bool cutscene = CutscenePlays;
        int shadowsLeft = m_showShadow ? m_dynamicShowShadowMax : 0;
        foreach (DrawObjectManagerObject dobj in m_drawCharaList.m_list)
        {
            ORVPlayerCharacter model = dobj.m_sprite!;
            if (!checkDraw(dobj, cutscene))
            {
                Hide(dobj, cutscene);
                continue;
            }
            model.findLinkModel()?.playParticle();
            // A character shown as a silhouette ends here and uses up no shadow.
            if (ShowSilhouette(dobj))
            {
                continue;
            }
            bool shadow = shadowsLeft > 0 && !dobj.isStateFlag_NoShadow();
            // The nearest get the shadows. With two to give and the second of four characters
            // flagged for none, the first and third get them.
            shadowsLeft -= shadow ? 1 : 0;
            model.ShowsStandIn = dobj.m_silhouetteObject is null && !model.isModelCreated() && model.isError();
            model.setVisible(true);
            model.setShowShadow(shadow);
            ChooseDetail(dobj, model);
            model.draw();
        }
        m_modelCache.draw(!cutscene);
        m_modelCachePC.draw(!cutscene);
    }

    /// <summary>Models bring their own shadows, so nothing is left for this pass.</summary>
    public void drawShadow(int max, Graphics g)
    {
    }

    private static void Hide(DrawObjectManagerObject dobj, bool cutscene)
    {
        ORVPlayerCharacter model = dobj.m_sprite!;
        model.findLinkModel()?.stopParticle();
        model.setVisible(false);
        model.setShowShadow(false);
        if (cutscene)
        {
            model.fadeoutAlpha(true);
        }
        // Only the mark changes: the character stays in m_drawCharaList, which draw is still
        // walking through.
        dobj.m_inDrawList = false;
        dobj.m_silhouetteObject?.Active = false;
        dobj.stopCastingSE();
    }

    /// <summary>In every frame: making the model visible has shown all its items again.</summary>
    private void ChooseDetail(DrawObjectManagerObject dobj, ORVPlayerCharacter model)
    {
        // The border depends on the present level: at 1300 units a detailed model stays detailed
        // and a reduced one stays reduced.
        float border = model.getLODLevel() == FullDetail ? LowDetailBeyond : FullDetailWithin;
        // Both sides are squared, which saves a root. Party members keep full detail at any
        // distance.
        model.setLOD(Game.m_myCamera.m_cameraPos.getDistanceSq(dobj.m_nowPos) > border * border && !IsInParty(dobj));
    }
}
