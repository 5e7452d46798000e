namespace yxMobile;

/// <summary>What the menu of a row can offer, and who carries it out.</summary>
public partial class PlayerAccountListItem
{
    public enum CommandType
    {
        /// <summary>No button.</summary>
        Undefined,
        PlayerStatus, Report, Unblock, Unfriend, PartyInvitation, CancelFriendRequest, ConfirmFriendRequest, TellChat
    }

    /// <summary>
    /// The window behind a menu. A character is named by its id, name and name id, an account of the platform by its id and view id. A window
    /// writes only what its menus offer.
    /// </summary>
    public interface IEventListener
    {
        void OpenStatusWindow(int nCharacterID, bool isBlocked, bool isOnline)
        {
        }

        void OpenStatusWindowOffline(string platformAccountId, string platformViewId)
        {
        }

        void OpenAccountReportDialog(int nCharacterID, string characterName, string characterNameId)
        {
        }

        void OpenConfirmUnblockDialog(string platformAccountId, string platformViewId)
        {
        }

        void OpenConfirmUnfriendDialog(int nCharacterID, string characterName, string characterNameId)
        {
        }

        void OpenConfirmUnfriendDialog(string platformAccountId, string platformViewId)
        {
        }

        /// <summary>Opens the invitation to the party.</summary>
        void OpenPartyInvitaion(int nCharacterID, string characterName, string characterNameId)
        {
        }

        void OpenMyFriendRequestDialog(string platformAccountId, string platformViewId)
        {
        }

        void OpenOthersFriendRequestDialog(string platformAccountId, string platformViewId)
        {
        }

        void OpenTellChat(int nCharacterID, string characterName, string characterNameId)
        {
        }
    }
}
