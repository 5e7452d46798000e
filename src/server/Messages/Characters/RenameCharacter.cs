/*
 * Renames a character of the roster if the world has the name free; if not, it changes nothing and
 * answers -1 with the same message as CreateCharacter.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>A character gets another name.</summary>
public sealed class RenameCharacter : IGameRequest
{
    public int Id => CL_CHARACTER_CHANGE_NAME_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        Character one = player.Roster.Find(fields.Number("character"));
        // The limits are those for the name of a new character.
        string name = fields.Line("name", 1, CreateCharacter.LongestName);
        bool good = player.World.IsFree(name);
        if (good)
        {
            player.Roster.Rename(one, name);
        }
        player.Send(SV_CHARACTER_CHANGE_NAME_RESULT, to => to
            .Number("result", good ? 0 : -1)
            .Text("message", good ? "" : CreateCharacter.NameTaken)
            .Number("character", one.Id));
    }
}
