/*
 * Builds the in-world part of the game once and wires it together. MakeParts creates the shared
 * parts and registers each under its key; MakeWorld then resets the managers, and Order puts the
 * parts into the lists that ModeGameMain walks each frame. Join appends further parts behind
 * those, so its calls must follow Order. Listen and Connect come last, since they hand out
 * references to objects that must exist by then. Position in the lists is behaviour here: it
 * decides who works first and who is painted over.
 */
namespace yxMobile;

/// <summary>The parts of the game that live while the player is in the world: who they are, in which order they work and draw, and who hears whom.</summary>
public sealed partial class GameMain
{
    /// <summary>What is drawn from here on lies over the player's own character.</summary>
    private const int AfterOwnCharacter = 5;

    /// <summary>
    /// MakeParts must have run before this, because Order looks up parts by key. Objects is set up
    /// first, as Connect later adds listeners to it, and the windows at the end are reset only when
    /// all listeners are connected.
    /// </summary>
    private void MakeWorld(GameDataSet game, int models, int effects)
    {
        Objects.initialize(m_optLimitedGC, models, models);
        Objects.setLight(0xAAAAAA, 0);
        Objects.setLight(0xFFFFFF, 1);
        Objects.setLight(0x303030, 2);
        Objects.addGroup(32, 1);
        Objects.addGroup(1, 1);
        Objects.addGroup(16, 1);
        Objects.addGroup(64, 1);

        m_recvMessage.cleanup();
        m_packetAnswerManager.cleanup();
        game.m_syncItemManager.cleanup();
        game.m_storageWindow.cleanup();
        Gachas.cleanup();
        DownloadLists.clear();
        m_initializedFlag = true;

        Attacks.initialize(effects);
        // The receiver is a field of this GameMain and not one of the objects from MakeParts, so
        // it gets its key here.
        Set(m_recvMessage, INSTANCEID.RECV_MESSAGE);
        Order(game);
        Join(new BlockListManager(), INSTANCEID.GAMEMODE_GAMEMAIN_BLOCKLISTMANAGER);
        // Order has already filled layer 7, so the cutscene's draw call lands behind all entries
        // there and paints over them.
        Join(new CutsceneManager(), INSTANCEID.CUTSCENEMANAGER, draws: (3, 7));
        Join(new TreasureBoxManager(), INSTANCEID.TRESUREBOX_MANAGER);
        Listen(game);
        Connect(game, Objects);

        game.m_ItemWindow.cleanup();
        game.m_itemSimpleWindow.cleanup();
        game.m_storageWindow.cleanup();
        game.m_partyRecruitManager.cleanup();
        game.m_ItemBoxContainer.cleanup();
        ExitBoards.initialize();
    }

    /// <summary>All that a new part of the game needs: it is registered, and works and draws after the parts before it.</summary>
    /// <param name="draws">The type that its draw call gets and the layer, once for each call in a frame.</param>
    private static void Join(IModeGameMainObserver part, string key, params ReadOnlySpan<(int Type, int Priority)> draws)
    {
        Set(part, key);
        MainGame.addObserver(part);
        // With no draws given the span is empty and nothing is added: BlockListManager and
        // TreasureBoxManager work in each frame but get no draw call from the layers.
        foreach ((int type, int priority) in draws)
        {
            MainGame.addDrawObserver(part, type, priority);
        }
    }

    /// <summary>The parts whose places in the orders below are fixed, or that others listen to.</summary>
    private static void MakeParts()
    {
        Set(new AttackKeepAndEffect(), INSTANCEID.GAMEMODE_GAMEMAIN_ATTACKKEEPANDEFFECT);
        Set(new StageAdapter(), INSTANCEID.GAMEMODE_GAMEMAIN_STAGEADAPTER);
        Set(new MyCharacterController(), INSTANCEID.GAMEMODE_GAMEMAIN_MYCHARACTERMOVE);
        Set(new CameraController(), INSTANCEID.GAMEMODE_GAMEMAIN_CAMERAMOVE);
        Set(new InputController(), INSTANCEID.GAMEMODE_GAMEMAIN_INPUTCONTROLLER);
        // Order fetches this object back under the same key, to give it its place among the
        // working parts and two draw calls.
        Set(new NetworkCharacterManager(), INSTANCEID.GAMEMODE_GAMEMAIN_NETWORKCHARACTER);
        Set(new BattleEffectController(), INSTANCEID.GAMEMODE_GAMEMAIN_BATTLEEFFECTCONTROLLER);
        Set(new CDrawPopEmotion(), INSTANCEID.GAMEMODE_GAMEMAIN_DRAWPOPEMOTION);
        Set(new TargetSelect(), INSTANCEID.GAMEMODE_GAMEMAIN_TARGETSELECT);
        Set(new CNumberEffect(), INSTANCEID.NUMBER_EFFECT);
        Set(new CInstructionUI(), INSTANCEID.INSTANCEID_GAMEMODE_GAMEMAIN_INSTRUCTION_UI);
        Set(new CharaPosManager(), INSTANCEID.GAMEMODE_GAMEMAIN_CHARAPOSMANAGER);
        Set(new CBalloonManager(), INSTANCEID.GAMEMODE_GAMEMAIN_BALLOONMANAGER);
        Set(new SimplePopInfo(), INSTANCEID.GAMEMODE_GAMEMAIN_SIMPLE_POP_INFO);
    }

    /// <summary>The order of the parts' work in a frame, and the layers in which they draw.</summary>
    private static void Order(GameDataSet game)
    {
        var others = Services.Get<NetworkCharacterManager>(INSTANCEID.GAMEMODE_GAMEMAIN_NETWORKCHARACTER);
        // ModeGameMain runs through this one list for cleanup on entry, proceed in each frame and
        // exit on leaving, so moving a part changes its turn in all three.
        foreach (IModeGameMainObserver part in (IModeGameMainObserver[])
        [
            Attacks, Stage, PlayerCamera, Walker, Controls, others, game.m_autoSkill, game.m_MainUI,
            game.m_MessageWindow, game.m_GameInfoWindow,
            BriefNotices, Emotions, Targets, Delays, FloatingNumbers,
            Balloons, FieldNotices,
        ])
        {
            MainGame.addObserver(part);
        }
        // Layers 0 to 4 are drawn before the player's own character and layers from 5 up after it.
        // Changing the number moves whole layers across the character.
        MainGame.setAfter2DPriority(AfterOwnCharacter);
        // Each entry is part, draw type and layer. The layer decides first, then the place in this
        // list: the other characters draw type 0 in layer 3 and type 1 in layer 4, both below the
        // player, while Stage comes back with type 2 as the last entry of layer 7, over the
        // windows. A part that draws at several depths needs one entry for each, and must tell
        // them apart by the type.
        foreach ((IModeGameMainObserver part, int type, int priority) in ((IModeGameMainObserver, int, int)[])
        [
            (Attacks, 0, 4), (Emotions, 0, 4), (Stage, 0, 1), (others, 0, 3), (others, 1, 4),
            (Attacks, 1, 6), (Emotions, 1, 6),
            (FloatingNumbers, 1, 6), (Balloons, 1, 6), (FieldNotices, 1, 7), (Stage, 1, 7), (BriefNotices, 0, 7),
            (game.m_GameInfoWindow, 0, 7), (game.m_autoSkill, 0, 7),
            (game.m_MessageWindow, 0, 7), (game.m_MainUI, 0, 7), (game.m_MessageWindow, 1, 7), (game.m_MessageUI, 0, 7),
            (Controls, 0, 7), (ExitBoards, 1, 7),
            (Stage, 2, 7),
        ])
        {
            MainGame.addDrawObserver(part, type, priority);
        }
    }

    /// <summary>Who takes messages of the server, in the order in which they hear them.</summary>
    private void Listen(GameDataSet game)
    {
        RecvMessage rm = m_recvMessage;
        rm.registerRecvMessage();
        Attacks.registerRecvMessage(rm);
        // No variable keeps this object; from here on it is reached only through its registration.
        new CPlayerHealEffect().registerRecvMessage(rm);
        game.m_partyWindow.registerRecvMessage(rm);
        game.m_PlayerStatusWindow.registerRecvMessage(rm);
        game.m_chatSpeakerListWindow.registerRecvMessage(rm);
        Resources.registerRecvMessage(rm);
        Contents.registerRecvMessage(rm);
        Emotions.registerRecvMessage(rm);
        game.m_SearchCharacter.registerRecvMessage(rm);
        Npcs.registerRecvMessage(rm);
        Traps.registerRecvMessage(rm);
        // The opening must have been made before the world is. The exclamation mark only quiets
        // the compiler, and a null would end the wiring here, with the receivers below left
        // unregistered.
        game.m_opening!.registerRecvMessage(rm);
        game.m_syncItemManager.registerRecvMessage(rm);
        game.m_storageWindow.registerRecvMessage(rm);
        Gachas.registerRecvMessage(rm);
        game.m_partyRecruitManager.registerRecvMessage(rm);
        game.m_chrSelBannerInfo.registerRecvMessage(rm);
    }

    /// <summary>
    /// Ties the parts together through their observer lists. The object before the dot is the one
    /// that speaks, the argument the one that listens.
    /// </summary>
    private void Connect(GameDataSet game, DrawObjectManager objects)
    {
        m_packetAnswerManager.addObserver(m_recvMessage);

        Traps.addObserver(Npcs);
        Traps.addObserver(ExitBoards);

        // Attacks listens to Requests through two separate lists, and is itself given Requests to
        // notify when it sends an action command. The two therefore hold each other, and both
        // directions are needed.
        Requests.addObserver(Attacks);
        Requests.addObserver(Emotions);
        Requests.addObserverEx(Attacks);
        Attacks.SetRecvActionCommandSendingNotify(Requests);

        foreach (IBattleEffectObserver listener in (IBattleEffectObserver[])[game.m_autoSkill, game.m_MainUI, game.m_MessageWindow, game.m_LogoutWindow])
        {
            BattleEvents.addObserver(listener);
        }
        foreach (IInputTextObserver listener in (IInputTextObserver[])
            [game.m_MessageWindow, CharacterSelect, game.m_SearchCharacter,
                game.m_FixedChatListWindow, game.m_ActionParamInput, game.m_charaMakeWindow])
        {
            TypedTexts.addObserver(listener);
        }
        Options.addObserver(new OptionHandover());
        // These four hear from the object manager itself, which is handed in, so Objects must be
        // initialised before Connect runs.
        foreach (IDrawObjectObserver listener in (IDrawObjectObserver[])[Emotions, Attacks, Balloons, FloatingNumbers])
        {
            objects.addObserver(listener);
        }
        foreach (ISyncItemManagerObserver listener in (ISyncItemManagerObserver[])[game.m_storageWindow, game.m_itemViewerWindow,
            game.m_gacha2Window, game.m_ItemBoxContainer])
        {
            game.m_syncItemManager.addObserver(listener);
        }
    }
}
