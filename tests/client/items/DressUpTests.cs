/*
 * Dresses a character on the server, travels to another zone and compares the models and textures
 * at the attach points of the client's model before and after.
 */
using orv3DEngine;
using Scenes.Play;
using Server;
using Xunit;

namespace ClientTests;

public sealed class DressUpTests
{
    private const int Costume = 399;

    [Fact]
    public void ACostumeStaysOnInTheNextZone()
    {
        using Playthrough play = new();
        play.OnServer(me =>
        {
            new RichCommand().Run(me, "");
            // The garment is found by kind, so the costume has to be in the bag by now, or First
            // throws.
            Item garment = me.Bag.All.First(item => item.Kind == Catalogue.Find(Costume));
            bool done = me.State<Wardrobe>().Change(me, Wardrobe.FirstSet, garment.Kind.Wear!.Slot,
                new(Main: garment.Id, Look: 0, HiddenLook.Nothing, Beside: []));
            Wearing.Tell(me);
            return done;
        });
        play.Run(1);
        string before = Figure(play);
        play.TravelTo("town");
        play.Run(1);
        Assert.Equal(before, Figure(play));
    }

    private static string Figure(Playthrough play)
    {
        ORVPlayerCharacter model = play.Game.m_myCharacter!;
        // Points 0 to 10 each add "model:texture", so one piece lost or swapped on the way changes
        // the whole string.
        return string.Join(' ', Enumerable.Range(0, 11).Select(point => $"{model.getAttachModelId(point)}:{model.getAttachTexId(point)}"));
    }
}
