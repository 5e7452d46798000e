/*
 * Marks the notes of a box or of its storage as read, sends a result first, then a notice that
 * repeats the number received. An unknown box gets the result alone.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player has read the notes of a box, or of the place where its prizes wait.</summary>
public sealed class BoxNotesRequest : IGameRequest
{
    private const int OfTheBox = 1, OfTheStorage = 2;

    public int Id => CL_BOXGACHA_ATTENTION_CONFIRMED_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        PrizeBox? box = player.Roster.State<BoxShelf>().Find(fields.Text("box"));
        int notes = fields.Byte("notes", OfTheStorage);
        BoxResult result = box is null ? BoxResult.Unknown : BoxResult.Done;
        player.Send(SV_BOXGACHA_ATTENTION_CONFIRMED_RESULT, to => to.Number("result", (int)result));
        if (box is null)
        {
            return;
        }

        // A flag once set stays set: 1 touches only NotesRead, 2 only StorageNotesRead, and
        // another number changes neither.
        box.NotesRead |= notes == OfTheBox;
        box.StorageNotesRead |= notes == OfTheStorage;
        player.Send(SV_BOXGACHA_ATTENTION_CONFIRMED_NOTIFY, to => to
            .Number("result", (int)result)
            .TextZ("box", box.Kind.Id)
            .Byte("notes", notes));
    }
}
