/*
 * Switches developer displays by action id and reports the size of the selected object.
 * notifyDebugDisp handles the displays itself and hands ids it does not know to SwitchWindow,
 * which flips a setting and tells the new state in a dialog. An id unknown to both passes on to
 * the server. The settings live in BootOption, Game, StageMap and other shared objects, not in
 * this class. NotifyGameMasterTool comes here only for developers.
 */
using System.Globalization;

namespace gameMainParts;

/// <summary>What developers can have shown in the world, on the screen and in windows.</summary>
public sealed partial class AttackKeepAndEffect
{
    private const string NoLongerDebugging = "ﾃﾞﾊﾞｯｸﾞﾓｰﾄﾞが解除されました";

    /// <summary>
    /// The parameter counts only for 5, 23, 27 and 29; the other switches here flip the state they
    /// find.
    /// </summary>
    private static bool notifyDebugDisp(int actionId, int actionParam)
    {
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
                Game.setDebugDispEquipItemDurability(!Game.isDebugDispEquipItemDurability());
                break;
            case 8:
                Game.setDebugDispPartyInfo(!Game.isDebugDispPartyInfo());
                break;
            case 9:
                ReportSize(SelectedObject);
                break;
            case 10:
                Game.setShowMinimapMaskGrid(!Game.m_showMinimapMaskGrid);
                break;
            case 11:
                // The flag flips first, because the camera mask below is set from its new value.
                StageMap.setDispMapWallHit(!StageMap.isDispMapWallHit());
                MainCameraUtil.setCameraMaskForMapWallCollision(StageMap.isDispMapWallHit());
                break;
            case 12 or 13: // displays that there are no longer
                // Without this case the ids would fall to SwitchWindow, get no text there and go
                // on to the server.
                break;
            case 14:
                Game.Switch(DeveloperSwitches.GamePadInfo, !Game.IsSwitchedOn(DeveloperSwitches.GamePadInfo));
                break;
            case 15:
                Game.Switch(DeveloperSwitches.StuffStatusInfo, !Game.IsSwitchedOn(DeveloperSwitches.StuffStatusInfo));
                break;
            case 21:
                Game.showDurabilityStatusInfo = !Game.showDurabilityStatusInfo;
                break;
            case 23:
                ShowPartyGauges(actionParam);
                break;
            case 26:
                Game.showGMTargetInfo = !Game.showGMTargetInfo;
                break;
            case 27:
                Objects.ShowTouchCollision(actionParam == 1);
                break;
            case 29:
                // One parameter drives all three flags, 1 for on and another value for off. With
                // nothing selected, or without a DrawObjectInfo, the command is consumed without a
                // change.
                if (SelectedObject?.getTransform()?.Get<DrawObjectInfo>() is { } info)
                {
                    info.dispGoalObj = info.dispSvrPosObj = info.dispMoveGoalObj = actionParam == 1;
                }
                break;
            default:
                return SwitchWindow(Game, actionId);
        }
        return Consumed;
    }

    /// <summary>Switches of windows. A dialog tells what the developer can do now.</summary>
    private static bool SwitchWindow(GameDataSet game, int actionId)
    {
        // Choosing the text also does the switching for 16 to 20, 22 and 24. The arms for 28 and
        // 30 only read: their text names the state to come, the opposite of the present one, and
        // the change follows after the dialog has started. Flipping them earlier would turn the
        // text around.
        string? told = actionId switch
        {
            16 => SwitchApproach(game, 0, "他人のキャラクターステータス画面から@nトレード申請が行えるようになりました"),
            19 => SwitchApproach(game, 1, "他人のキャラクターステータス画面から@nフレンド申請が行えるようになりました"),
            22 => SwitchApproach(game, 2, "他人のキャラクターステータス画面から@nブロックできるようになりました"),
            17 => (game.mainMenuDebugMode = !game.mainMenuDebugMode) ? "ﾒｲﾝﾒﾆｭｰを全開放しました" : NoLongerDebugging,
            18 => (game.equipWindowDebugMode = !game.equipWindowDebugMode) ? "装備UIがﾃﾞﾊﾞｯｸﾞﾓｰﾄﾞ@nになりました" : NoLongerDebugging,
            20 => "ｼｮｯﾌﾟ 新UI " + (SwitchShopLook(game) ? "ON" : "OFF"),
            24 => SwitchOfflineStatus(game)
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
            // The value is still the one the text was built from: with the new UI on, the dialog
            // said OFF and false is set here.
            MainScreen.Instance?.CenterMessage?.SetNewEmoteUI(!MainScreen_LeftLogChat.UseNewEmoteUI);
        }
        else if (actionId == 30)
        {
            game.setFaceSlotDisp(!game.getFaceSlotDisp());
        }
        return Consumed;
    }

    /// <summary>
    /// Reads the flag as a bool and writes it back as 1 or 0. The number picks what another
    /// player's status screen allows: 0 a trade request, 1 a friend request, 2 blocking.
    /// </summary>
    private static string SwitchApproach(GameDataSet game, int button, string whenOn)
    {
        bool on = !game.GetValueDebugPlayerStatus(button);
        game.SetValueDebugPlayerStatus(button, on ? 1 : 0);
        return on ? whenOn : "デバッグモードが解除されました";
    }

    /// <returns>Whether it is on now.</returns>
    private static bool SwitchShopLook(GameDataSet game)
    {
        bool on = !game.IsSwitchedOn(DeveloperSwitches.NewShopLook);
        game.Switch(DeveloperSwitches.NewShopLook, on);
        return on;
    }

    /// <summary>
    /// The inequality flips only for a developer: off gives false != true, so on. For others off
    /// gives false != false and stays off.
    /// </summary>
    private static bool SwitchOfflineStatus(GameDataSet game)
    {
        bool on = game.IsSwitchedOn(DeveloperSwitches.OfflineStatus) != game.isMyPermissionDev; // others keep it as it is
        game.Switch(DeveloperSwitches.OfflineStatus, on);
        return on;
    }

    /// <param name="count">How many gauges show without a member; 1 hides all of them.</param>
    private static void ShowPartyGauges(int count)
    {
        const int hideAll = 1;
        // Without a main screen the list is empty and nothing happens.
        MainScreenPartyStatus[] gauges = MainScreen.Instance?.partyStatus ?? [];
        // With 3, the first three gauges are turned on and the rest keep their state; a count
        // above the number of gauges takes them all, and 0 takes none. With 1, the loop runs over
        // the whole list to turn the gauges off, so a single gauge cannot be asked for.
        foreach (MainScreenPartyStatus gauge in count == hideAll ? gauges : gauges.Take(count))
        {
            gauge.debugActive = count != hideAll;
        }
    }

    private static void ReportSize(DrawObjectManagerObject? selected)
    {
        if (selected is null)
        {
            Game.addSystemMessage("[DEV]objBVSize:ターゲットがありません。");
            return;
        }
        // The model scale is a percentage, so 150 gives 1.5.
        float scale = selected.getModelScale() / 100f;
        Vector3 server = selected.getModelSize().m_value, shown = selected.getDispBBox().m_modelSize * scale;
        // The invariant culture keeps a point as the decimal sign, whatever the language of the
        // device.
        string scaleText = scale.ToString(CultureInfo.InvariantCulture);
        string body = (selected.m_sprite?.findLinkModel()?.modelRadiusXZ ?? 0).ToString(CultureInfo.InvariantCulture);
        Game.addSystemMessage($"[DEV]objBVSize[{selected.m_name}]");
        Game.addSystemMessage($" mNo: {selected.getModelNo()} {selected.getModelName()}");
        Game.addSystemMessage($" svr({(int)server.X}, {(int)server.Y}, {(int)server.Z})");
        // Adding 0.5 before the cast rounds to the nearest whole number, while the server's line
        // above cuts off the fraction: a box of 10.4 at scale 1.5 is 15.6 and shows as 16, where a
        // server size of 15.6 shows as 15.
        Game.addSystemMessage($" dsp({(int)(shown.X + 0.5f)}, {(int)(shown.Y + 0.5f)}, {(int)(shown.Z + 0.5f)})");
        Game.addSystemMessage($" scale={scaleText} radius={selected.getModelRadiusXZ()} effR={selected.getModelEffectRadiusXZ()} addBR={selected.getModelAddBattleRadiusXZ()}");
        Game.addSystemMessage($" body_radius={body}");
    }
}
