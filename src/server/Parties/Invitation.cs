using static Wire.ProtocolIds;

namespace Server;

/// <summary>Asks a player into a party. The answer is <see cref="InvitationAnswer"/>.</summary>
public static class Invitation
{
    /// <summary>The purpose that names a quest. The one who is invited may not have that quest, so its text is sent.</summary>
    private const int TrackedQuest = 4;

    private static readonly Words s_invites = new("{0}さんがパーティにさそっています。メニューの横のボタンで答えられます。",
        "{0} invites you to a party. Answer with the button beside the menu.", "{0}邀請你加入隊伍。請按選單旁的按鈕回覆。");

    /// <param name="purpose">A number that clients have a text for.</param>
    public static void Send(Being by, Character to, int purpose)
    {
        to.State<Membership>().InvitedBy = by;
        to.Player!.Inform(s_invites.Naming(by.Name));
        Quest? quest = purpose == TrackedQuest ? by.State<QuestLog>().Tracked : null;
        Words message = quest is null ? "" : new Words($"「{quest.Title.Ja}」をいっしょに！", $"Let's do \"{quest.Title.En}\" together!", $"一起進行「{quest.Title.Tw}」！");
        to.Player!.Send(SV_PARTY_INVITE_REQUEST, body => body
            .Text("name", by.Name)
            .Short("purpose", purpose)
            .Short("level", by.Level)
            .Short("class", Character.Like(by).Class)
            .Text16("message", message)
            .Text8("account's name", by.ViewId));
    }
}
