/*
 * Reads one numbered action with its target and offers it to the classes registered for its group
 * until one accepts it. An action that none accepts raises a BadFieldException, unless its group
 * is listed in Unanswered.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>The character does one of many things, named by a group and a number.</summary>
public sealed class Act : IGameRequest
{
    /// <summary>
    /// Several classes may share a group; a group without any gives an empty sequence.
    /// </summary>
    private readonly ILookup<int, IAction> _actions = Implementations.Of<IAction>().ToLookup(static action => action.Group);

    public int Id => CL_ACTION_COMMAND_NOTIFY;

    public void Answer(ref MessageFields fields, Player player)
    {
        Character me = player.Here;
        int group = fields.Number("group"), action = fields.Number("action");
        int parameter = fields.Number("parameter");
        int targetGroup = fields.Number("target group", 0, Being.People), target = fields.Number("target", 0);
        fields.Skip("place", 3 * 4);
        fields.Byte("jumps");
        fields.Flag("target known");
        fields.Skip("target place, times and fractions", 7 * 4);
        fields.SkipGround();
        fields.Number("number");
        var command = new ActionCommand(action, parameter, me.Zone.Find(targetGroup, target), target);
        // Any stops at the first class that returns true. Groups in Unanswered are not offered at
        // all.
        if (!Unanswered.Actions.Contains(group) && !_actions[group].Any(one => one.Do(me, command)))
        {
            throw new BadFieldException($"Nobody answers action 0x{group:X}, {action} yet.");
        }
    }
}
