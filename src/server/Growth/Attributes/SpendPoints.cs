/*
 * Reads which attributes are to grow and by how much, checks the request as a whole, and only then
 * adds the points to the present class. The new status and a result are sent in either case; a
 * success is also announced and ends the tutorial about attribute points.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>A player gives points to attributes. All of a request is done, or nothing.</summary>
public sealed class SpendPoints : IGameRequest
{
    private const int AddToOne = 1, AddToSeveral = 4;
    private const int Done = 0, Failed = -1, TooFewPoints = -2;

    public int Id => CL_STAT_ALLOCATION_COMMAND_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        fields.Number("request");
        int command = fields.Number("command", AddToOne, AddToSeveral);
        // The command for one attribute carries no count, so its single entry follows at once.
        int entries = 1;
        if (command != AddToOne)
        {
            entries = fields.Number("entries", 1, AttributePoints.Count);
            fields.Number("kind", 1, 1);
            fields.Number("unused", 0, 0);
        }
        var added = new int[AttributePoints.Count];
        Character me = player.Here;
        AttributePoints points = me.State<AttributePoints>();
        bool agrees = true;
        for (; entries > 0; entries--)
        {
            int attribute = fields.Number("attribute", 0, AttributePoints.Count - 1);
            // One more than the total is let through, so that asking for too much by one is
            // answered with TooFewPoints.
            added[attribute] = fields.Number("added", 1, AttributePoints.TotalOf(me) + 1);
            // The client also sends the sum it expects: with 12 spent and 3 added it must say 15.
            // The same request sent again after a success no longer agrees, so it is not paid
            // twice.
            agrees &= fields.Number("then") == points.SpentBy(me)[attribute] + added[attribute];
        }
        int result = !agrees ? Failed : added.Sum() > points.LeftOf(me) ? TooFewPoints : Done;
        if (result == Done)
        {
            foreach ((int attribute, int count) in added.Index())
            {
                // Attributes that were not named add 0.
                points.Add(me, attribute, count);
            }
            me.Strengthen();
        }
        StatusImage.Send(me); // after a refusal too: the client may have missed an answer
        player.Send(SV_STAT_ALLOCATION_COMMAND_RESULT, to => to
            .Long("unused", 0)
            .Number("result", result)
            .Number("command", command)
            .Number("unused", 0));
        if (result == Done)
        {
            player.Send(SV_STATUSUP_PL_NOTIFY, to => to.Number("character", me.Id));
            Tutorials.End(me, Tutorial.AttributePoints);
        }
    }
}
