namespace yxMobile;

/// <summary>The objects that all of the client shares, each under its one name. They exist once the start-up has made them; before that, ask <see cref="Services.Find{T}"/>. Main thread.</summary>
public static class Shared
{
    /// <summary>All that the client knows of the running game.</summary>
    public static GameDataSet Game => Services.Get<GameDataSet>(INSTANCEID.GAMEDATASET);

    /// <summary>What the player has set in the options. It outlives a restart of the game.</summary>
    public static GameOptionDataSet Options => Services.Get<GameOptionDataSet>(INSTANCEID.GAMEOPTIONDATASET);

    /// <summary>Writes the requests to the game server.</summary>
    public static SendMessage Requests => Services.Get<SendMessage>(INSTANCEID.SENDMESSAGE);

    /// <summary>Reads the messages of the game server and hands them to those who take them.</summary>
    public static RecvMessage Receiver => Services.Get<RecvMessage>(INSTANCEID.RECV_MESSAGE);

    /// <summary>The connection to the game server.</summary>
    public static IRMQ Connection => Services.Get<IRMQ>(INSTANCEID.RMQ);

    /// <summary>Fetches files from the game server and keeps them.</summary>
    public static ResourceManager Resources => Services.Get<ResourceManager>(INSTANCEID.RESOURCE_MANAGER);

    /// <summary>Asks the game server for pictures and other contents by their addresses.</summary>
    public static GetContentManager Contents => Services.Get<GetContentManager>(INSTANCEID.GETCONTENT_MANAGER);

    /// <summary>The server's lists of models, textures and sounds.</summary>
    public static DownloadModelInfoManager2 DownloadLists => Services.Get<DownloadModelInfoManager2>(INSTANCEID.DOWNLOADMODELINFO_MANAGER);

    /// <summary>What the zone last entered on each server needed.</summary>
    public static ZoneResourceList ZoneResources => Services.Get<ZoneResourceList>(INSTANCEID.ZONE_RESOURCE_LIST);

    /// <summary>Decides who gets the next typed text.</summary>
    public static InputTextManager TypedTexts => Services.Get<InputTextManager>(INSTANCEID.INPUT_TEXT_MANAGER);

    /// <summary>Plays the short sounds.</summary>
    public static CSEManager Sounds => Services.Get<CSEManager>(INSTANCEID.SE_MANAGER);

    /// <summary>Plays the music.</summary>
    public static MusicManager Music => Services.Get<MusicManager>(INSTANCEID.MUSIC_MANAGER);

    /// <summary>Shakes the device.</summary>
    public static CVibration Vibration => Services.Get<CVibration>(INSTANCEID.VIBRATION_CTR);

    /// <summary>Signs in and connects without the player.</summary>
    public static AutoConnect AutoSignIn => Services.Get<AutoConnect>(INSTANCEID.AUTO_CONNECT);

    /// <summary>The landscape behind the start screens.</summary>
    public static GameStartBackgroundDraw StartBackground => Services.Get<GameStartBackgroundDraw>(INSTANCEID.GAMESTART_BACKGROUND_DRAW);

    /// <summary>The characters that the player owns on the chosen server.</summary>
    public static CharacterListManager OwnCharacters => Services.Get<CharacterListManager>(INSTANCEID.CHARACTER_LIST_MANAGER);

    /// <summary>The mode in which the player chooses a character.</summary>
    public static ModeCharaSel2 CharacterSelect => Services.Get<ModeCharaSel2>(INSTANCEID.GAMEMODE_CHARASEL2);

    /// <summary>The mode in which the player is in the world.</summary>
    public static ModeGameMain MainGame => Services.Get<ModeGameMain>(INSTANCEID.GAMEMODE_GAMEMAIN);

    /// <summary>What the game hands to its drawing steps.</summary>
    public static Graphics Canvas => Services.Get<Graphics>(INSTANCEID.GRAPHICS);

    /// <summary>The view into the world.</summary>
    public static IORV3DEngine WorldView => Services.Get<IORV3DEngine>(INSTANCEID.ORV3DENGINE);

    /// <summary>Holds models in the resource pool.</summary>
    public static ZQ3DResource_Adapter HeldModels => Services.Get<ZQ3DResource_Adapter>(INSTANCEID.ORV3DRESOURCE);

    /// <summary>The zone that is built: its map and its walls.</summary>
    public static IORV3DStageMap StageMap => Services.Get<IORV3DStageMap>(INSTANCEID.STAGEMAP_MANAGER);

    /// <summary>The zone around the player, with its maps and warps.</summary>
    public static StageAdapter Stage => Services.Get<StageAdapter>(INSTANCEID.GAMEMODE_GAMEMAIN_STAGEADAPTER);

    /// <summary>Tells when the own character walks into or out of a marked place.</summary>
    public static MapTrapManager Traps => Services.Get<MapTrapManager>(INSTANCEID.MAPTRAP_MANAGER);

    /// <summary>The characters and things that stand in the zone.</summary>
    public static DrawObjectManager Objects => Services.Get<DrawObjectManager>(INSTANCEID.DRAWOBJECT_MANAGER);

    /// <summary>Where the characters of the zone are, also those too far away to be drawn.</summary>
    public static CharaPosManager CharacterPlaces => Services.Get<CharaPosManager>(INSTANCEID.GAMEMODE_GAMEMAIN_CHARAPOSMANAGER);

    /// <summary>Runs the talks and events with people of the zone.</summary>
    public static CNpcManager Npcs => Services.Get<CNpcManager>(INSTANCEID.NPC_MANAGER);

    /// <summary>Plays the cut-scenes.</summary>
    public static CutsceneManager Cutscenes => Services.Get<CutsceneManager>(INSTANCEID.CUTSCENEMANAGER);

    /// <summary>The keys in the world.</summary>
    public static InputController Controls => Services.Get<InputController>(INSTANCEID.GAMEMODE_GAMEMAIN_INPUTCONTROLLER);

    /// <summary>Moves the own character.</summary>
    public static MyCharacterController Walker => Services.Get<MyCharacterController>(INSTANCEID.GAMEMODE_GAMEMAIN_MYCHARACTERMOVE);

    /// <summary>Places the camera that follows the own character.</summary>
    public static CameraController PlayerCamera => Services.Get<CameraController>(INSTANCEID.GAMEMODE_GAMEMAIN_CAMERAMOVE);

    /// <summary>Chooses targets among the characters around.</summary>
    public static TargetSelect Targets => Services.Get<TargetSelect>(INSTANCEID.GAMEMODE_GAMEMAIN_TARGETSELECT);

    /// <summary>Shows fights and carries out commands.</summary>
    public static AttackKeepAndEffect Attacks => Services.Get<AttackKeepAndEffect>(INSTANCEID.GAMEMODE_GAMEMAIN_ATTACKKEEPANDEFFECT);

    /// <summary>Passes the events of a fight on to the field display.</summary>
    public static BattleEffectController BattleEvents => Services.Get<BattleEffectController>(INSTANCEID.GAMEMODE_GAMEMAIN_BATTLEEFFECTCONTROLLER);

    /// <summary>The numbers and words that float up from characters.</summary>
    public static CNumberEffect FloatingNumbers => Services.Get<CNumberEffect>(INSTANCEID.NUMBER_EFFECT);

    /// <summary>The emotions that characters show.</summary>
    public static CDrawPopEmotion Emotions => Services.Get<CDrawPopEmotion>(INSTANCEID.GAMEMODE_GAMEMAIN_DRAWPOPEMOTION);

    /// <summary>The speech balloons over the characters.</summary>
    public static CBalloonManager Balloons => Services.Get<CBalloonManager>(INSTANCEID.GAMEMODE_GAMEMAIN_BALLOONMANAGER);

    /// <summary>The boards that name the zone behind each exit.</summary>
    public static CInstructionUI ExitBoards => Services.Get<CInstructionUI>(INSTANCEID.INSTANCEID_GAMEMODE_GAMEMAIN_INSTRUCTION_UI);

    /// <summary>Short lines over the field, one after the other.</summary>
    public static SimplePopInfo FieldNotices => Services.Get<SimplePopInfo>(INSTANCEID.GAMEMODE_GAMEMAIN_SIMPLE_POP_INFO);

    /// <summary>The last few short notices, such as the warning that the connection is unsteady.</summary>
    public static OneSecMessageKeeper BriefNotices => Services.Get<OneSecMessageKeeper>(INSTANCEID.ONESECMESSAGEKEEPER);

    /// <summary>Calls back after some seconds in the world.</summary>
    public static DelayProcessManager Delays => Services.Get<DelayProcessManager>(INSTANCEID.DELAYPROCESS_MANAGER);

    /// <summary>The gachas for clothes, and the prizes that the player tries on.</summary>
    public static ItemGachaManager Gachas => Services.Get<ItemGachaManager>(INSTANCEID.ITEMGACHA_MANAGER);
}
