/*
 * Applies what the server tells about the objects around the player and moves the player's own
 * character when ordered to. Object lists pass through ImagesFor, which can turn them away. A jump
 * runs through TakeJump: FindGround settles the height, the character is placed, then camera, keys
 * and walker are reset to match. TakeCycles sets the timing of requests and of the connection's
 * error check.
 */
namespace yxMobile;

/// <summary>Who and what is around the player, and where the player is put.</summary>
public sealed partial class RecvMessageMainGame
{
    private void ListenToWorld(RecvMessage rm)
    {
        // When ImagesFor returns null, the arguments are not evaluated either, so the message is
        // dropped unread.
        addProtocolFuncMap(rm, SV_DRAWOBJECTMANAGER_RENEWRESULT6,
            (game, body) => ImagesFor(game)?.renewStageObjectTransBufFromByte6(body.getBuff(), body.leftSize()));
        addProtocolFuncMap(rm, SV_DRAWOBJECTMANAGER_RENEWRESULT7,
            (game, body) => ImagesFor(game)?.renewStageObjectTransBufFromByte7(body.getBuff(), body.leftSize()));
        addProtocolFuncMap(rm, SV_DRAWOBJECTMANAGER_RENEWRESULT8,
            (game, body) => ImagesFor(game)?.renewStageObjectTransBufFromByte8(body.getBuff(), body.leftSize()));
        addProtocolFuncMap(rm, SV_DRAWOBJECTMANAGER_RENEWRESULT9,
            (game, body) => ImagesFor(game)?.renewStageObjectTransBufFromByte9(body.getBuff(), body.leftSize()));
        // Deletions do not ask ImagesFor, so they are handled even while renewals are dropped.
        addProtocolFuncMap(rm, SV_DRAWOBJECTMANAGER_DELETE_NOTIFY, (_, body) => Objects.recvDrawObjectDeleteNotify(body));
        addProtocolFuncMap(rm, SV_CHARACTERJUMP_NOTIFY, (game, body) => TakeJump(game, body, counted: false));
        addProtocolFuncMap(rm, SV_CHARACTERJUMP_NOTIFY_WITH_JC, (game, body) => TakeJump(game, body, counted: true));
        addProtocolFuncMap(rm, SV_INFORMATION_RESPONSE, TakeCycles);
    }

    /// <returns>Null when the world stands still: the player logs out, or the connection rests.</returns>
    private DrawObjectManager? ImagesFor(GameDataSet game)
    {
        // In a raid boss zone the world goes on during the wait for logout; elsewhere an open
        // window with a running wait stops it.
        bool leaves = game.m_LogoutWindow.isOpenLayer() && game.m_LogoutWindow.isLogoutWait && !game.isRaidBossZone();
        return leaves || !Connection.isWriteOk() ? null : Objects;
    }

    /// <summary>The server puts the player's character elsewhere in the zone.</summary>
    private static void TakeJump(GameDataSet game, BinaryAdapter body, bool counted)
    {
        var place = new Vector3D(body.readInt32(), body.readInt32(), body.readInt32());
        int angle = body.readInt32();
        if (counted)
        {
            game.setJumpCounter(body.readInt8());
        }
        // The byte is read only in the counted form and only when one is left; a body that ends
        // earlier means false.
        bool forgetTarget = counted && body.leftSize() >= 1 && body.readInt8() == 1;
        // Has to come before the character is placed, because it may write a new height into
        // place.
        FindGround(place, Walker);
        game.putMyCharacter(place, angle);
        if (forgetTarget)
        {
            game.clearTarget();
        }
        game.cancelEventCamera(-1);
        game.m_myCamera.reset();
        PlayerCamera.firstCameraReset();
        LetGoOfKeys(game, Walker);
        Walker.copyToInnerParam(angle);
        Walker.resetAutoRun();
        // Takes the position that the game now holds, not the one read from the body.
        Walker.setPlayerPos(game.m_myPos);
        // Once cleared stays cleared, and a jump outside the tutorial zone clears it as well.
        game.setMyTutorialCleared(game.isMyTutorialCleared() | !game.isTutorialZone());
        if (game.m_controlMode == GameDataSet.CTRLMODE_QUEST_WARP)
        {
            game.changeControlMode(GameDataSet.CTRLMODE_NORMAL);
        }
        game.endAreaWarpForJump();
        Sounds.StopLoopSEAll();
    }

    /// <summary>A height of 0 asks for the ground. Any other may lie over it: then the character falls.</summary>
    private static void FindGround(Vector3D place, MyCharacterController? controller)
    {
        (float x, float y, float z) = (place.getX(), place.getY(), place.getZ());
        if (y == 0)
        {
            // The ground is cut to a whole number: 12.7 gives 12. Without a hit, or with a height
            // that is not finite, the 0 stays.
            if (DrawObjectManager.testHitGround(x, 0, z, out float ground, true, false) && float.IsFinite(ground))
            {
                place.setY(MathF.Truncate(ground));
            }
        }
        else if (Objects.getHitGroundInfo(x, y, z, out float ground, out float high) &&
            (y > high + 1 || y < high && y > ground + 1))
        {
            // With ground 100 and high 200, a height of 202 falls, being more than 1 over high,
            // and so does 150, lying between the two. Heights of 200.5 and 100.5 are within the
            // margin of 1 and do not fall.
            controller?.setFalldown();
            // Leaves before the ground height is forced, which is meant for a character that does
            // not fall.
            return;
        }
        controller?.forceUpdateGroundPosY();
    }

    private static void LetGoOfKeys(GameDataSet game, MyCharacterController? controller)
    {
        game.resetInputMyCharacterControl();
        new MultiKeyInput().cleanup(); // all of them share what is held
        controller?.forceStopAssult();
        game.resetAssultMode();
        if (game.isBattleMode())
        {
            Attacks.stopAutoAttack();
        }
    }

    /// <summary>How often the server wants to hear from this client.</summary>
    private void TakeCycles(GameDataSet game, BinaryAdapter body)
    {
        body.skipInt32(); // number
        // Both times are kept as their low 32 bits; unchecked lets the long clock value be cut
        // without an exception.
        uint sent = unchecked((uint)body.readInt32()), now = unchecked((uint)JavaSystem.currentTimeMillisStatic());
        int information = body.readInt16();
        int inBattle = body.readInt16();
        int position = body.readInt16();
        // The gap is the larger time minus the smaller, whichever clock is ahead: 1000 and 1250
        // give 250 in either order. Unsigned numbers would wrap if the smaller came first.
        Requests.setCycleTime(unchecked((int)(sent > now ? sent - now : now - sent)), information, inBattle, position);
        // The position cycle also sets the rate of the connection's error check.
        Connection.setErrCheckRate(position);
    }
}
