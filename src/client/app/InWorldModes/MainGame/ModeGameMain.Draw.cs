/*
 * Paints one frame from back to front. While the loading bar is incomplete only the bar is drawn;
 * after that the flags of what to hide are worked out once and passed to every later step. The
 * world comes first: the lower layers, the player's own character with arrows and target circle,
 * then the upper layers. The interface, the controls and the screenshot view follow on top. The
 * layers come from m_drawOrderObserver, which is filled when the world is made.
 */
namespace mainMode;

/// <summary>Draws the world and what lies over it.</summary>
public sealed partial class ModeGameMain
{
    /// <summary>The circle's own radius, in the units of the models.</summary>
    private const int CircleRadius = 22;

    /// <summary>The loading screen darkened what lies below the interface.</summary>
    private bool m_showUILowerBlackMask = true;

    /// <summary>What the last frame hid.</summary>
    private int m_lastDCFlagsForJoyconInfoShow;

    public void draw()
    {
        Game.m_autoGreeting.draw();
        if (!Game.m_progBar.isComplete())
        {
            Game.m_progBar.draw(Canvas, Utilzq3d.DISPLAY_COFS_X, Utilzq3d.DISPLAY_COFS_Y, false);
            ShowMenu(Game, false);
            return;
        }
        // Done once for each entry: Prepare sets the flag again, and the first frame after loading
        // takes the mask away.
        if (m_showUILowerBlackMask)
        {
            m_showUILowerBlackMask = false;
            if (UILowerBlackMask.Instance is { IsVisible: true } mask)
            {
                mask.SetVisible(false);
            }
        }
        // The flags are also kept in a field, so that code outside drawing can see what this frame
        // hid.
        int dcFlags = m_lastDCFlagsForJoyconInfoShow = WhatToHide(Game);
        DrawWorld(Game, Canvas, dcFlags);
        DrawInterface(Game, Canvas, dcFlags);
        Walker.draw(Canvas, 0, dcFlags);
        Game.phoneInfoDirectDraw(dcFlags);
        if (Game.m_ScreenShotControl.isOpen())
        {
            Game.m_ScreenShotControl.draw(Canvas);
        }
    }

    private static void ShowMenu(GameDataSet game, bool show) => game.m_gameMenu.SetMenuWindowDisp(show, show, show);

    private void DrawWorld(GameDataSet game, Graphics g, int dcFlags)
    {
        WorldView.setView(game.m_myCamera.m_currentView);
        // The split is capped at the number of layers. With a larger value all layers would be
        // drawn below the character and the second pass would be empty, instead of running past
        // the end.
        int over = Math.Min(m_after2DPriority, DRAWPRIORITY_MAX);
        DrawBuckets(0, over, g, dcFlags);
        bool showsMe = (dcFlags & IModeGameMainObserverDCF.DCF_NOMYCHARA) == 0;
        // The first-person view and m_isDrawMe hide only the character. Arrows and circle below
        // depend on the flag alone, so they stay visible in first person.
        DrawMyself(game, showsMe && game.m_myCamera.m_isDrawMe && game.m_viewMode != GameDataSet.VIEWMODE_FPV);
        if (showsMe)
        {
            m_trackingArrowManager.update();
            m_trackingArrowManager.draw();
            DrawTargetCircle(game);
        }
        else
        {
            m_trackingArrowManager.Hide();
        }
        if (Options.isDisp3dEffect() && game.m_nowCastSkillType > 0 && game.isCastingEffect())
        {
            int type = game.m_nowCastSkillType switch { 10 => 7, 2 => 5, 1 => 4, _ => 6 };
            Attacks.overwriteStartEffect3D_CLType(type, GameDataSet.OBJECT_GROUP_PC, game.m_myCharacterId, 500);
        }
        DrawBuckets(over, DRAWPRIORITY_MAX, g, dcFlags);
        Npcs.drawFade(g);
    }

    /// <summary>
    /// Takes the layers from the first up to, but not including, the last, so two calls that share
    /// a border draw no layer twice. Within a layer the order of registration holds.
    /// </summary>
    private void DrawBuckets(int from, int to, Graphics g, int dcFlags)
    {
        for (int i = from; i < to; i++)
        {
            foreach (DrawOrder order in m_drawOrderObserver[i])
            {
                order.observer.draw(g, order.drawType, dcFlags);
            }
        }
    }

    private void DrawMyself(GameDataSet game, bool show)
    {
        if (game.m_myCharacter is not { } me)
        {
            return;
        }
        // Set before the early return, so the scene's shadows stay centred on the player even when
        // the character is not drawn.
        bool shadows = SceneLook.HasShadows = Objects.isShowShadow();
        SceneLook.ShadowFocus = me.getEngineObject();
        if (!show)
        {
            me.updatePose(); // others may still look at the hands
            return;
        }
        me.setShowShadow(shadows);
        if (me.getScale() != game.m_myModelScale)
        {
            me.setScale(game.m_myModelScale);
        }
        me.draw();
    }

    /// <summary>
    /// While a sub-target is being chosen the circle marks that one, otherwise the selected object.
    /// When neither exists nothing is drawn.
    /// </summary>
    private void DrawTargetCircle(GameDataSet game)
    {
        if (game.m_targetCircle is not { } circle)
        {
            return;
        }
        bool choosing = game.m_controlMode == GameDataSet.CTRLMODE_SUBTARGET_WINDOW;
        // The player as sub-target is placed by m_myPos instead of a lookup in Objects, with the
        // circle at its own size.
        if (choosing && game.m_subTargetGroup == GameDataSet.OBJECT_GROUP_PC && game.m_subTargetId == game.m_myCharacterId)
        {
            circle.setPos(game.m_myPos);
            circle.setScale(100);
            circle.draw();
        }
        else if ((choosing ? Objects.getObject(game.m_subTargetGroup, game.m_subTargetId) : Objects.getSelect()) is { } target)
        {
            // Worked example: scale 100, radius 30 plus 10 for battle gives 40, and outside battle
            // mode 22 more, so 62. The circle's scale is then 62 * 100 / 22 = 281 percent; in
            // battle mode 40 gives 181. Multiplying before dividing keeps the whole-number
            // division from losing the fraction too early.
            int radius = target.getModelScale() * (target.m_modelRadiusXZ + target.m_modelAddBattleRadiusXZ) / 100 + (game.isBattleMode() ? 0 : CircleRadius);
            circle.setPos(target.m_nowPos);
            circle.setScale(radius * 100 / CircleRadius);
            circle.draw();
        }
    }
}
