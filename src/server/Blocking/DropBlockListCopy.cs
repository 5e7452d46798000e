namespace Server;

/// <summary>The portal forgets its copy of a player's block list. It has none here.</summary>
public sealed class DropBlockListCopy : IWebRequest
{
    private const int NeedsSignIn = 2;

    public string Path => "/connect_block_list_delete_cache";

    public object Answer(Fields fields, LocalWorld world)
    {
        fields.Number("connect_app_id", 1);
        bool isKnown = world.Accounts.Find(fields.Hex("connect_session_id", 32)) is not null;
        return new { result = isKnown ? 1 : 0, errCode = isKnown ? 0 : NeedsSignIn, message = "" };
    }
}
