using System.Globalization;

namespace gameMainParts;

/// <summary>What developers can have shown in the world, on the screen and in windows.</summary>
public sealed partial class AttackKeepAndEffect
{
    private const string NoLongerDebugging = "ﾃﾞﾊﾞｯｸﾞﾓｰﾄﾞが解除されました";

    private static bool notifyDebugDisp(int actionId, int actionParam)
    {
        GameDataSet game = Game;
        switch (actionId)
        {
            case 1:
                BootOption.setDebugDispMemoryMode(!BootOption.getDebugDispMemoryMode());
                break;
            case 2:
                BootOption.setDebugDispViewMode(!BootOption.getDebugDispViewMode());
                break;
            case 3:
                BootOption.setDebugCollisionMode(!BootOption.getDebugCollisionMode());
                break;
            case 4:
                BootOption.setDispRecvProceedTimeMode(!BootOption.getDispRecvProceedTimeMode());
                break;
            case 5:
                Utilzq3d.setLogLevel(actionParam);
                break;
            case 6:
                BootOption.setDebugHideMapObjMode(!BootOption.getDebugHideMapObjMode());
                break;
            case 7:
                game.setDebugDispEquipItemDurability(!game.isDebugDispEquipItemDurability());
                break;
            case 8:
                game.setDebugDispPartyInfo(!game.isDebugDispPartyInfo());
                break;
            case 9:
                ReportSize(SelectedObject);
                break;
            case 10:
                game.setShowMinimapMaskGrid(!game.m_showMinimapMaskGrid);
                break;
            case 11:
                IORV3DStageMap map = StageMap;
                map.setDispMapWallHit(!map.isDispMapWallHit());
                MainCameraUtil.setCameraMaskForMapWallCollision(map.isDispMapWallHit());
                break;
            case 12:
                game.m_showNetState = !game.m_showNetState;
                break;
            case 13:
                game.m_showResourceDLState = !game.m_showResourceDLState;
                break;
            case 14:
                game.m_showGamePadInfoState = !game.m_showGamePadInfoState;
                break;
            case 15:
                game.m_showStuffStatusInfo = !game.m_showStuffStatusInfo;
                break;
            case 21:
                game.showDurabilityStatusInfo = !game.showDurabilityStatusInfo;
                break;
            case 23:
                ShowPartyGauges(actionParam);
                break;
            case 26:
                game.showGMTargetInfo = !game.showGMTargetInfo;
                break;
            case 27:
                Objects.ShowTouchCollision(actionParam == 1);
                break;
            case 29:
                if (SelectedObject?.getTransform()?.Get<DrawObjectInfo>() is { } info)
                {
                    info.dispGoalObj = info.dispSvrPosObj = info.dispMoveGoalObj = actionParam == 1;
                }
                break;
            default:
                return SwitchWindow(game, actionId);
        }
        return Consumed;
    }

    /// <summary>Switches of windows. A dialog tells what the developer can do now.</summary>
    private static bool SwitchWindow(GameDataSet game, int actionId)
    {
        string? told = actionId switch
        {
            16 => SwitchApproach(game, 0, "他人のキャラクターステータス画面から@nトレード申請が行えるようになりました"),
            19 => SwitchApproach(game, 1, "他人のキャラクターステータス画面から@nフレンド申請が行えるようになりました"),
            22 => SwitchApproach(game, 2, "他人のキャラクターステータス画面から@nブロックできるようになりました"),
            17 => (game.mainMenuDebugMode = !game.mainMenuDebugMode) ? "ﾒｲﾝﾒﾆｭｰを全開放しました" : NoLongerDebugging,
            18 => (game.equipWindowDebugMode = !game.equipWindowDebugMode) ? "装備UIがﾃﾞﾊﾞｯｸﾞﾓｰﾄﾞ@nになりました" : NoLongerDebugging,
            20 => "ｼｮｯﾌﾟ 新UI " + ((CVendorWindow.ms_useNewWindow = !CVendorWindow.ms_useNewWindow) ? "ON" : "OFF"),
            24 => (game.m_PlayerStatusWindow.OfflineViewEnabled = !game.m_PlayerStatusWindow.OfflineViewEnabled)
                ? "ｷｬﾗｸﾀｰｽﾃｰﾀｽ画面が@nｵﾌﾗｲﾝ状態でも@n開けるようになりました" : NoLongerDebugging,
            28 => $"新エモートUIが{(MainScreen_LeftLogChat.UseNewEmoteUI ? "OFF" : "ON")}になりました。",
            30 => $"顔枠が{(game.getFaceSlotDisp() ? "OFF" : "ON")}になりました。",
            _ => null,
        };
        if (told is null)
        {
            return Passes;
        }
        game.m_InfoDlgMan.startClientOnlyDialog(told, canClose: true, noWait: true);
        if (actionId == 28)
        {
            MainScreen.Instance?.CenterMessage?.SetNewEmoteUI(!MainScreen_LeftLogChat.UseNewEmoteUI);
        }
        else if (actionId == 30)
        {
            game.setFaceSlotDisp(!game.getFaceSlotDisp());
        }
        return Consumed;
    }

    private static string SwitchApproach(GameDataSet game, int button, string whenOn)
    {
        bool on = !game.GetValueDebugPlayerStatus(button);
        game.SetValueDebugPlayerStatus(button, on ? 1 : 0);
        return on ? whenOn : "デバッグモードが解除されました";
    }

    /// <param name="count">How many gauges show without a member; 1 hides all of them.</param>
    private static void ShowPartyGauges(int count)
    {
        const int hideAll = 1;
        MainScreenPartyStatus[] gauges = MainScreen.Instance?.partyStatus ?? [];
        foreach (MainScreenPartyStatus gauge in count == hideAll ? gauges : gauges.Take(count))
        {
            gauge.debugActive = count != hideAll;
        }
    }

    private static void ReportSize(DrawObjectManagerObject? selected)
    {
        GameDataSet game = Game;
        if (selected is null)
        {
            game.addSystemMessage("[DEV]objBVSize:ターゲットがありません。");
            return;
        }
        float scale = selected.getModelScale() / 100f;
        Vector3 server = selected.getModelSize().m_value, shown = selected.getDispBBox().m_modelSize * scale;
        string scaleText = scale.ToString(CultureInfo.InvariantCulture);
        string body = (selected.m_sprite?.findLinkModel()?.modelRadiusXZ ?? 0).ToString(CultureInfo.InvariantCulture);
        game.addSystemMessage($"[DEV]objBVSize[{selected.m_name}]");
        game.addSystemMessage($" mNo: {selected.getModelNo()} {selected.getModelName()}");
        game.addSystemMessage($" svr({(int)server.X}, {(int)server.Y}, {(int)server.Z})");
        game.addSystemMessage($" dsp({(int)(shown.X + 0.5f)}, {(int)(shown.Y + 0.5f)}, {(int)(shown.Z + 0.5f)})");
        game.addSystemMessage($" scale={scaleText} radius={selected.getModelRadiusXZ()} effR={selected.getModelEffectRadiusXZ()} addBR={selected.getModelAddBattleRadiusXZ()}");
        game.addSystemMessage($" body_radius={body}");
    }
}
