/*
 * Reads an action with a text and a few numbers and passes it to the classes registered for its
 * group. Unlike in Act, they return no result, so each of them gets the action even if an earlier
 * one has handled it.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>An action that carries more than a number: those of game masters. What nobody knows stays without an answer.</summary>
public sealed class ActWithText : IGameRequest
{
    private const int LongestText = 8000;

    private readonly ILookup<int, IActionWithText> _actions = Implementations.Of<IActionWithText>().ToLookup(static action => action.Group);

    public int Id => CL_ACTION_COMMAND_EX_NOTIFY;

    public void Answer(ref MessageFields fields, Player player)
    {
        int group = fields.Number("group"), action = fields.Number("action");
        long number = fields.Long("number");
        fields.Skip("unused numbers", 2 * 8);
        long item = fields.Long("item");
        fields.Skip("target", 2 * 4);
        fields.Skip("place", 3 * 4);
        fields.Skip("camera", 2 * 2);
        fields.Byte("jumps");
        fields.Byte("kind of network");
        string text = fields.Text("text", longest: LongestText);
        fields.Flag("target known");
        fields.Skip("target place, times and fractions", 7 * 4);
        fields.SkipGround();
        fields.Number("request");
        // A group without classes gives an empty sequence, so the loop does nothing and no
        // exception is raised.
        foreach (IActionWithText one in _actions[group])
        {
            one.Do(player.Here, action, number, item, text);
        }
    }
}
