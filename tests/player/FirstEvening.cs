/*
 * Lists the named steps that take a new player from the terms of use through character, lessons,
 * purchase, party, quests and a draw to the logout. The caller runs them in order and stops at the
 * first failure, because each step starts on the screen where the one before it ended. Visitor
 * does the work: it looks at the game's reports until a condition holds. Some conditions given to
 * it also act, by key, wheel or click, and so repeat the act on each look until it has worked.
 */
namespace Player;

/// <summary>What a new player does on the first evening.</summary>
internal sealed class FirstEvening(Visitor visitor)
{
    private const int HpOfNewcomers = 1000;

    public (string Name, Action Play)[] Steps =>
    [
        ("the terms of use", () =>
        {
            visitor.Click("I agree");
            visitor.Click("Continue");
        }),
        ("as a guest", () => visitor.Click("Guest")),
        ("the news", () => visitor.Click("Close")),
        ("a new character", MakeCharacter),
        ("the first lessons", Learn),
        ("a purchase", Buy),
        ("putting it on", () =>
        {
            visitor.Click("Wear it");
            visitor.Await("the new look", static report => report.Window is null);
            visitor.Press("Return");
        }),
        ("the first points to spend", () => visitor.Await("a hardier character", report =>
        {
            // The report was taken before this call, so higher points are noticed on the next
            // look. Exactly 1000 is not enough, and outside the world Me is null and the
            // comparison is false.
            visitor.FollowGuidance(); // on a slow machine it has come before
            return report.Me?.Hp > HpOfNewcomers;
        })),
        ("a party", () =>
        {
            visitor.Say("!invite");
            visitor.Click("PartyRequest");
            visitor.Click("Join");
            visitor.Await("the companion", static report => report.Find("Body") is not null);
        }),
        ("the first quest", () =>
        {
            visitor.Greet("Elm the Lampkeeper");
            visitor.ReadOn();
        }),
        ("to the well", () =>
        {
            // Greet only finds somebody whom the report lists and does not search the world, so
            // the walk comes first.
            visitor.WalkTo(5675, 7560);
            visitor.Greet("Mina at the Well");
            visitor.ReadOn();
        }),
        ("the quest is done", () =>
        {
            visitor.Greet("Elm the Lampkeeper");
            visitor.ReadOn();
            // The first line of the text is the quest's title and the second begins with what to
            // do: first "Talk to", after the next talk "Beat", and after the fights "Report".
            Await("Three Soft Wicks\nTalk to");
        }),
        ("a quest with a fight", () =>
        {
            visitor.Greet("Elm the Lampkeeper");
            visitor.ReadOn();
            Await("Three Soft Wicks\nBeat");
            // Fight returns when the monster it picked is gone from the report, so three calls
            // beat three of them one after another.
            for (int wick = 0; wick < 3; wick++)
            {
                visitor.Fight("Puffle");
            }
            Await("Three Soft Wicks\nReport");
        }),
        ("a draw", Draw),
        ("the logout", () =>
        {
            visitor.FollowGuidance();
            visitor.Choose("Log out");
            // Leaving the world is not enough: there must also be controls to click.
            visitor.Await("the title", static report => report.Mode != "MAIN" && report.Controls.Length > 0);
        }),
    ];

    private void MakeCharacter()
    {
        visitor.Click("Start");
        visitor.Click("Make my own");
        visitor.Click("Woman");
        visitor.Click("TabName");
        visitor.Click("NameField");
        // The second evening looks for this name, so both must change together.
        visitor.Type("Juniper");
        visitor.Press("Return");
        visitor.Click("Next");
        visitor.Click("Play");
        visitor.Await("the meadow", static report => report.TakesSteps);
    }

    private void Learn()
    {
        Lesson("Walk", () => visitor.Hold("w", TimeSpan.FromSeconds(0.5)));
        Lesson("Look around", () => visitor.Hold("q", TimeSpan.FromSeconds(0.2)));
        Lesson("Zoom", () =>
        {
            visitor.Point(640, 300); // over the chat the wheel would turn its lines
            // Turns the wheel one notch for each look that still shows the title, so the number of
            // notches need not be known.
            visitor.Await("the end of the zooming", report =>
            {
                bool isOver = !report.Texts.Contains("Zoom");
                if (!isOver)
                {
                    visitor.Wheel(up: false);
                }
                return isOver;
            });
        });
        visitor.Click("Got it");

        void Lesson(string title, Action act)
        {
            // The title may already be there while a mask still lies over the screen, so the act
            // waits for both.
            visitor.Await($"the lesson \"{title}\"", report => report.Texts.Contains(title) && report.Find("Mask") is null);
            act();
        }
    }

    private void Buy()
    {
        visitor.Greet("Rowan the Trader");
        visitor.ReadOn();
        visitor.Click("Buy");
        // The wheel works on what lies under the pointer, so it has to rest on the goods before
        // the list is scrolled.
        visitor.Point(visitor.Await("the goods", static report => report.Find("Cell0")));
        // Scrolls down one notch for each look without the hood. Click waits until two looks in a
        // row give an equal control: a hood at height 500, then 480, then 480 is clicked after the
        // third look, when the list rests.
        visitor.Click("the hood", report =>
        {
            Control? hood = Array.Find(report.Controls, static control => control.Text.Contains("Travel Hood", StringComparison.Ordinal));
            if (hood is null)
            {
                visitor.Wheel(up: false);
            }
            return hood;
        });
        visitor.Click("Buy");
        visitor.Click("BtnYes"); // one of them
        visitor.Click("Yes");
        visitor.Click("OK");
        visitor.Await("the list of goods", static report => report.Window == "ShopBuyWindow(Clone)");
        // Escape is pressed only while a shop window is open. With no window and no steps possible
        // the game is between two states, so it just looks again.
        visitor.Await("the end of the shopping", report =>
        {
            bool isOver = report.Window?.Contains("Shop", StringComparison.Ordinal) != true;
            if (!isOver)
            {
                visitor.Press("Escape"); // one that comes while a window opens or goes is lost
            }
            return isOver && (report.TakesSteps || report.Window is not null);
        });
    }

    /// <summary>Waits until the field shows this about the tracked quest.</summary>
    private void Await(string quest) => visitor.AwaitInField(quest, report => report.Texts.Any(text => text.StartsWith(quest, StringComparison.Ordinal)));

    private void Draw()
    {
        visitor.WalkTo(6290, 6480); // a picture of the puffles comes meanwhile
        visitor.Say("!boxes"); // a new player has nothing to pay with
        visitor.Choose("GachaBanner");
        visitor.Click("Draw ×1");
        visitor.Click("Dismiss");
        visitor.Click("Yes");
        visitor.Click("Continue");
        visitor.Click("CloseResult");
        visitor.Click("CloseButton");
        visitor.Await("the field", static report => report.TakesSteps);
    }
}
