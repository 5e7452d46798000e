namespace yxMobile;

/// <summary>The parts of the game that live while the player is in the world: who they are, in which order they work and draw, and who hears whom.</summary>
public sealed partial class GameMain
{
    /// <summary>What is drawn from here on lies over the player's own character.</summary>
    private const int AfterOwnCharacter = 5;

    private void MakeWorld(GameDataSet game, int models, int effects, EzPerfTime timer) => Phase(timer, "observer setup", () =>
    {
        DrawObjectManager objects = Services.Get<DrawObjectManager>(INSTANCEID.DRAWOBJECT_MANAGER);
        objects.initialize(m_optLimitedGC, models, models);
        objects.setLight(0xAAAAAA, 0);
        objects.setLight(0xFFFFFF, 1);
        objects.setLight(0x303030, 2);
        objects.addGroup(32, 1, 1);
        objects.addGroup(1, GROUP_OBJ_NUM, 1);
        objects.addGroup(16, GROUP_OBJ_NUM, 1);
        objects.addGroup(64, GROUP_OBJ_NUM, 1);

        m_recvMessage.cleanup();
        m_packetAnswerManager.cleanup();
        game.m_syncItemManager.cleanup();
        game.m_storageWindow.cleanup();
        m_itemGachaMan!.cleanup();
        Services.Get<DownloadModelInfoManager2>(INSTANCEID.DOWNLOADMODELINFO_MANAGER).clear();
        m_initializedFlag = true;

        var parts = new Parts(effects);
        Register(parts);
        Order(game, parts);
        Join(new BlockListManager(), INSTANCEID.GAMEMODE_GAMEMAIN_BLOCKLISTMANAGER);
        Join(new CutsceneManager(), INSTANCEID.CUTSCENEMANAGER, draws: (3, 7));
        Join(new TreasureBoxManager(), INSTANCEID.TRESUREBOX_MANAGER);
        Listen(game, parts);
        Connect(game, parts, objects);

        game.m_ItemWindow.cleanup();
        game.m_itemSimpleWindow.cleanup();
        game.m_storageWindow.cleanup();
        game.m_partyRecruitManager.cleanup();
        game.m_ItemBoxContainer.cleanup();
        parts.Instruction.initialize();
    });

    /// <summary>All that a new part of the game needs: it is registered, and works and draws after the parts before it.</summary>
    /// <param name="draws">The type that its draw call gets and the layer, once for each call in a frame.</param>
    private static void Join(IModeGameMainObserver part, string key, params ReadOnlySpan<(int Type, int Priority)> draws)
    {
        Set(part, key);
        ModeGameMain world = Services.Get<ModeGameMain>(INSTANCEID.GAMEMODE_GAMEMAIN);
        world.addObserver(part);
        foreach ((int type, int priority) in draws)
        {
            world.addDrawObserver(part, type, priority);
        }
    }

    private void Register(Parts parts)
    {
        Set(parts.Camera, INSTANCEID.GAMEMODE_GAMEMAIN_CAMERAMOVE);
        Set(parts.Walking, INSTANCEID.GAMEMODE_GAMEMAIN_MYCHARACTERMOVE);
        Set(parts.Input, INSTANCEID.GAMEMODE_GAMEMAIN_INPUTCONTROLLER);
        Set(parts.Others, INSTANCEID.GAMEMODE_GAMEMAIN_NETWORKCHARACTER);
        Set(parts.Battle, INSTANCEID.GAMEMODE_GAMEMAIN_BATTLEEFFECTCONTROLLER);
        Set(parts.Attack, INSTANCEID.GAMEMODE_GAMEMAIN_ATTACKKEEPANDEFFECT);
        Set(parts.Target, INSTANCEID.GAMEMODE_GAMEMAIN_TARGETSELECT);
        Set(m_recvMessage, INSTANCEID.RECV_MESSAGE);
        Set(parts.Emotion, INSTANCEID.GAMEMODE_GAMEMAIN_DRAWPOPEMOTION);
        Set(parts.Numbers, INSTANCEID.NUMBER_EFFECT);
        Set(parts.Instruction, INSTANCEID.INSTANCEID_GAMEMODE_GAMEMAIN_INSTRUCTION_UI);
        Set(parts.Stage, INSTANCEID.GAMEMODE_GAMEMAIN_STAGEADAPTER);
        Set(parts.Places, INSTANCEID.GAMEMODE_GAMEMAIN_CHARAPOSMANAGER);
        Set(parts.Balloons, INSTANCEID.GAMEMODE_GAMEMAIN_BALLOONMANAGER);
        Set(parts.Notices, INSTANCEID.GAMEMODE_GAMEMAIN_SIMPLE_POP_INFO);
    }

    /// <summary>The order of the parts' work in a frame, and the layers in which they draw.</summary>
    private void Order(GameDataSet game, Parts parts)
    {
        ModeGameMain world = Services.Get<ModeGameMain>(INSTANCEID.GAMEMODE_GAMEMAIN);
        foreach (IModeGameMainObserver part in (IModeGameMainObserver[])
        [
            parts.Attack, parts.Stage, parts.Camera, parts.Walking, parts.Input, parts.Others, game.m_autoSkill, game.m_MainUI,
            game.m_MessageWindow, game.m_GameInfoWindow,
            m_osmk!, parts.Emotion, parts.Target, Services.Get<DelayProcessManager>(INSTANCEID.DELAYPROCESS_MANAGER), parts.Numbers,
            parts.Balloons, parts.Notices,
        ])
        {
            world.addObserver(part);
        }
        world.setAfter2DPriority(AfterOwnCharacter);
        foreach ((IModeGameMainObserver part, int type, int priority) in ((IModeGameMainObserver, int, int)[])
        [
            (parts.Attack, 0, 4), (parts.Emotion, 0, 4), (parts.Stage, 0, 1), (parts.Others, 0, 3), (parts.Others, 1, 4),
            (parts.Attack, 1, 6), (parts.Emotion, 1, 6),
            (parts.Numbers, 1, 6), (parts.Balloons, 1, 6), (parts.Notices, 1, 7), (parts.Stage, 1, 7), (m_osmk!, 0, 7),
            (game.m_GameInfoWindow, 0, 7), (game.m_autoSkill, 0, 7),
            (game.m_MessageWindow, 0, 7), (game.m_MainUI, 0, 7), (game.m_MessageWindow, 1, 7), (game.m_MessageUI, 0, 7),
            (parts.Input, 0, 7), (parts.Instruction, 1, 7),
            (parts.Stage, 2, 7),
        ])
        {
            world.addDrawObserver(part, type, priority);
        }
    }

    /// <summary>Who takes messages of the server, in the order in which they hear them.</summary>
    private void Listen(GameDataSet game, Parts parts)
    {
        RecvMessage rm = m_recvMessage;
        rm.registerRecvMessage();
        parts.Attack.registerRecvMessage(rm);
        parts.Healing.registerRecvMessage(rm);
        game.m_partyWindow.registerRecvMessage(rm);
        game.m_PlayerStatusWindow.registerRecvMessage(rm);
        game.m_chatSpeakerListWindow.registerRecvMessage(rm);
        m_rm!.registerRecvMessage(rm);
        Services.Get<GetContentManager>(INSTANCEID.GETCONTENT_MANAGER).registerRecvMessage(rm);
        parts.Emotion.registerRecvMessage(rm);
        game.m_SearchCharacter.registerRecvMessage(rm);
        Services.Get<CNpcManager>(INSTANCEID.NPC_MANAGER).registerRecvMessage(rm);
        Services.Get<MapTrapManager>(INSTANCEID.MAPTRAP_MANAGER).registerRecvMessage(rm);
        game.m_opening!.registerRecvMessage(rm);
        game.m_syncItemManager.registerRecvMessage(rm);
        game.m_storageWindow.registerRecvMessage(rm);
        m_itemGachaMan!.registerRecvMessage(rm);
        game.m_partyRecruitManager.registerRecvMessage(rm);
        game.m_chrSelBannerInfo.registerRecvMessage(rm);
    }

    private void Connect(GameDataSet game, Parts parts, DrawObjectManager objects)
    {
        m_packetAnswerManager.addObserver(m_recvMessage);

        MapTrapManager traps = Services.Get<MapTrapManager>(INSTANCEID.MAPTRAP_MANAGER);
        traps.addObserver(Services.Get<CNpcManager>(INSTANCEID.NPC_MANAGER));
        traps.addObserver(parts.Instruction);

        SendMessage sender = m_sendMessage!;
        sender.addObserver(parts.Attack);
        sender.addObserver(parts.Emotion);
        sender.addObserverEx(parts.Attack);
        parts.Attack.SetRecvActionCommandSendingNotify(sender);

        foreach (IBattleEffectObserver listener in (IBattleEffectObserver[])[game.m_autoSkill, game.m_MainUI, game.m_MessageWindow, game.m_LogoutWindow])
        {
            parts.Battle.addObserver(listener);
        }
        InputTextManager texts = Services.Get<InputTextManager>(INSTANCEID.INPUT_TEXT_MANAGER);
        foreach (IInputTextObserver listener in (IInputTextObserver[])
            [game.m_MessageWindow, Services.Get<ModeCharaSel2>(INSTANCEID.GAMEMODE_CHARASEL2), game.m_SearchCharacter,
                game.m_FixedChatListWindow, game.m_ActionParamInput, game.m_charaMakeWindow])
        {
            texts.addObserver(listener);
        }
        if (Of<GameOptionDataSet>(INSTANCEID.GAMEOPTIONDATASET) is { } options)
        {
            options.addObserver(parts.Attack);
            options.addObserver(game.m_OpWindow2);
        }
        foreach (IDrawObjectObserver listener in (IDrawObjectObserver[])[parts.Emotion, parts.Attack, parts.Balloons, parts.Numbers])
        {
            objects.addObserver(listener);
        }
        foreach (ISyncItemManagerObserver listener in (ISyncItemManagerObserver[])[game.m_storageWindow, game.m_itemViewerWindow,
            game.m_gacha2Window, game.m_ItemBoxContainer])
        {
            game.m_syncItemManager.addObserver(listener);
        }
    }

    /// <summary>The parts whose places in the orders above are fixed, or that others listen to. They are made from top to bottom.</summary>
    private sealed class Parts(int effects)
    {
        public AttackKeepAndEffect Attack { get; } = MakeAttack(effects);
        public CPlayerHealEffect Healing { get; } = new();
        public StageAdapter Stage { get; } = new();
        public MyCharacterController Walking { get; } = new();
        public CameraController Camera { get; } = new();
        public InputController Input { get; } = new();
        public NetworkCharacterManager Others { get; } = new();
        public BattleEffectController Battle { get; } = new();
        public CDrawPopEmotion Emotion { get; } = new();
        public TargetSelect Target { get; } = new();
        public CNumberEffect Numbers { get; } = new();
        public CInstructionUI Instruction { get; } = new();
        public CharaPosManager Places { get; } = new();
        public CBalloonManager Balloons { get; } = new();
        public SimplePopInfo Notices { get; } = new();

        private static AttackKeepAndEffect MakeAttack(int effects)
        {
            var attack = new AttackKeepAndEffect();
            attack.initialize(effects);
            return attack;
        }
    }
}
