/*
 * Holds requests for friendship from Make until an answer, Withdraw or Leaving removes them. Make
 * checks both sides, stores the pair in _waiting and tells the target. A Traveller has no client
 * to reply, so Decide is scheduled and goes through the same Answer as a player's reply.
 * Acceptance hands over to Friendships.Begin.
 */
namespace Server;

/// <summary>Requests for friendship that wait for their answer. Made-up players take a moment; some want to be asked twice.</summary>
public sealed class Applications : IFeature
{
    private const double SecondsToAnswer = 2;

    /// <summary>By applicant. Each has one at a time.</summary>
    private readonly Dictionary<Being, Being> _waiting = [];

    /// <summary>Made-up players who have said no once.</summary>
    private readonly HashSet<Being> _shy = [];

    public void Make(Being applicant, Being? target)
    {
        if (target is null || Friendships.Are(applicant, target))
        {
            FriendNews.Failed.Send(applicant);
            return;
        }
        // The parameter is 1 when the applicant's own list is full, also when both are, and 0 when
        // only the target's is.
        if (Friendships.IsFull(applicant) || Friendships.IsFull(target))
        {
            FriendNews.IsFull.Send(applicant, Friendships.IsFull(applicant) ? 1 : 0);
            return;
        }
        if (!Questions.MayAsk(applicant, target))
        {
            FriendNews.IsBusy.Send(applicant);
            return;
        }
        // Replaces an earlier request of the same applicant, whose target can then no longer
        // answer it.
        _waiting[applicant] = target;
        FriendNews.IsAsked.Send(target, applicant.Id);
        if (target is Traveller traveller)
        {
            FriendNews.HasReceived.Send(applicant);
            LocalWorld world = applicant.Zone.World;
            // The applicant may have withdrawn or left by then; Answer finds no such pair and does
            // nothing.
            world.Feature<SmallTalk>().After(SecondsToAnswer, world, () => Decide(traveller, applicant));
        }
    }

    public void Withdraw(Being applicant)
    {
        if (_waiting.Remove(applicant, out Being? target))
        {
            FriendNews.WasWithdrawn.Send(target);
        }
        FriendNews.HasWithdrawn.Send(applicant);
    }

    /// <summary>An answer to nobody who waits is ignored: clients close with a "busy" whatever they have answered.</summary>
    public void Answer(Being target, int applicantId, FriendNews answer)
    {
        // Without a match FirstOrDefault gives a pair whose Key is null. Both applicant and target
        // must fit, so nobody can answer for another.
        if (_waiting.FirstOrDefault(pair => pair.Key.Id == applicantId && pair.Value == target).Key is not { } applicant)
        {
            return;
        }
        // HasReceived only confirms arrival, so the request goes on waiting for the real answer.
        if (answer != FriendNews.HasReceived)
        {
            _waiting.Remove(applicant);
        }
        if (answer == FriendNews.Accepted)
        {
            applicant.Zone.World.Feature<Friendships>().Begin(applicant, target);
            answer.Send(target);
        }
        answer.Send(applicant);
    }

    public void Leaving(Character character)
    {
        if (_waiting.Remove(character, out Being? target))
        {
            FriendNews.WasWithdrawn.Send(target);
        }
        // Copied to an array first, because the loop removes from the dictionary that the query
        // reads.
        foreach (Being applicant in _waiting.Where(pair => pair.Value == character).Select(static pair => pair.Key).ToArray())
        {
            _waiting.Remove(applicant);
            FriendNews.Failed.Send(applicant);
        }
    }

    private void Decide(Traveller traveller, Being applicant)
    {
        // Add is true only the first time. Traveller 4 refuses once and accepts from then on,
        // whoever asks; traveller 5 accepts at once and never enters _shy.
        bool refuses = traveller.Id % 2 == 0 && _shy.Add(traveller);
        Answer(traveller, applicant.Id, refuses ? FriendNews.Refused : FriendNews.Accepted);
    }
}
