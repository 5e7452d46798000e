using Xunit;
using yxMobile;
using static yxMobile.GameDataSet;

namespace ClientTests;

/// <summary>What the player is told when the portal does not let them in.</summary>
public sealed class NewsTests
{
    [Theory]
    [InlineData("ACCOUNTSTOP", -2, false)]
    [InlineData("MAINTE", -4, true)]
    [InlineData("UNHEARD_OF", -4, true)]
    public void A_refusal_shows_its_reason_and_some_can_be_tried_again(string status, int authStatus, bool triesAgain)
    {
        using Road road = new();
        road.World.Faults.MemberStatus = status;
        Road.PlayAsGuest();
        Road.Until(static () => Road.Find<ResizableConfirmDialog>() is not null);
        ResizableConfirmDialog dialog = Road.Find<ResizableConfirmDialog>()!;
        Assert.Equal((GAMEMODE.NEWS, authStatus, "Not today."), (Road.Mode, Road.Game!.m_authStatus, dialog.m_messageText));
        if (!triesAgain)
        {
            return;
        }

        road.World.Faults.MemberStatus = null;
        dialog.m_buttons[0].OnClick.Run();
        Road.Until(static () => Road.Mode == GAMEMODE.CHARASEL2);
    }
}
