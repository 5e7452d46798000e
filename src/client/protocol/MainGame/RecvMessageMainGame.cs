namespace yxMobile;

/// <summary>Takes the messages of the world while the player is in it. One file for each subject; each tells which messages it takes. Main thread.</summary>
public sealed partial class RecvMessageMainGame : PROTOCOL_ID, IRecvMessageObserver, IDelayProcessObserver
{
    private readonly Dictionary<int, RecvMessageFuncDelegate> m_protocolFuncMap = [];

    /// <param name="body">At its start.</param>
    public delegate void RecvMessageFuncDelegate(GameDataSet game, BinaryAdapter body);

    public void registerRecvMessage(RecvMessage rm)
    {
        ListenToChat(rm);
        ListenToDialogs(rm);
        ListenToEmotes(rm);
        ListenToWorld(rm);
        ListenToMotions(rm);
        ListenToWarps(rm);
        ListenToFights(rm);
        ListenToRevive(rm);
        ListenToZone(rm);
        ListenToSkills(rm);
        ListenToGrowth(rm);
        ListenToShortcuts(rm);
        ListenToItems(rm);
        ListenToStorage(rm);
        ListenToEquipment(rm);
        ListenToClothes(rm);
        ListenToQuests(rm);
        ListenToGuidance(rm);
        ListenToRecords(rm);
        ListenToPhotos(rm);
        ListenToPlayers(rm);
        ListenToParty(rm);
        ListenToGuilds(rm);
        ListenToTowers(rm);
        ListenToBosses(rm);
        ListenToWorldEvents(rm);
        ListenToTreasure(rm);
        ListenToDraws(rm);
        ListenToShops(rm);
        ListenToAds(rm);
        ListenToGameMasters(rm);
    }

    /// <returns>False when another takes this message already.</returns>
    public bool addProtocolFuncMap(RecvMessage rm, int protocolId, RecvMessageFuncDelegate func)
    {
        if (!m_protocolFuncMap.TryAdd(protocolId, func))
        {
            return false;
        }
        rm.addRecvProcMap(protocolId, this, GameDataSet.GAMEMODE.MAIN, nameof(RecvMessageMainGame));
        return true;
    }

    /// <summary>The same for one who wants the bytes.</summary>
    private void Pass(RecvMessage rm, int protocolId, Action<GameDataSet, byte[], int> take) =>
        addProtocolFuncMap(rm, protocolId, (game, body) => take(game, body.getBuff(), body.leftSize()));

    public void recvMessage(int protocolType, BinaryAdapter binAdp)
    {
        if (m_protocolFuncMap.TryGetValue(protocolType, out RecvMessageFuncDelegate? take))
        {
            take(Game, binAdp);
        }
    }

    /// <summary>The character of the player here.</summary>
    private static bool IsMe(GameDataSet game, int group, int id) => group == GameDataSet.OBJECT_GROUP_PC && id == game.m_myCharacterId;
}
