namespace yxMobile;

/// <summary>The server's answer about the quest to track.</summary>
/// <param name="QuestId">0 when none is tracked.</param>
/// <param name="Title">Empty when the server does not tell it.</param>
internal readonly record struct TrackingResult(int Result, int QuestId, int GroupId, int CharacterId, int X, int Z, string Title)
{
    public static TrackingResult Read(BinaryAdapter body) => new(
        Result: body.readInt32(),
        QuestId: body.readInt32(),
        GroupId: body.readInt32(),
        CharacterId: body.readInt32(),
        X: body.readInt32(),
        Z: body.readInt32(),
        Title: body.leftSize() > 0 ? body.readString16S() : "");

    public void Apply(GameDataSet game)
    {
        game.setTrackingQuestTitle(Title);
        if (QuestId == 0)
        {
            game.m_myStatus.ClearTrackingQuestInfo();
        }
        else
        {
            game.m_myStatus.SetTrackingQuestInfo(QuestId, GroupId, CharacterId, X, Z);
        }
    }
}
