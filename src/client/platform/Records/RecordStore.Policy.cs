/*
 * Stores the terms of use, the version that was accepted and a flag for the note agreement, each
 * under its own key. The terms travel as JSON through the scrambling Save and Load, where Try
 * turns an exception into false or null. The version and the flag are plain integers in the
 * settings, independent of the terms record.
 */
using System.Text.Json;

namespace wrap;

/// <summary>What the player has agreed to.</summary>
public sealed partial class RecordStore
{
    private const string PolicyKey = "user_policy_info_config";
    private const string AcceptedVersionKey = "user_policy_accepted_version";
    private const string NoteAgreementKey = "adventure_note_notice_agreement";

    [Spare]
    public static bool saveUserPolicyInfo(UserPolicyInfo info) =>
        Try(() => Save(PolicyKey, JsonSerializer.Serialize(info, s_fields), SCRAMBLE_KEY_USER_POLICY_INFO_CONFIG), false);

    /// <returns>An empty one when none is stored; null when the stored one is broken.</returns>
    public static UserPolicyInfo? loadUserPolicyInfo() => Try(static () =>
        Load(PolicyKey) is { Length: > 0 } json ? JsonSerializer.Deserialize<UserPolicyInfo>(json, s_fields) : new(), null);

    [Spare]
    public static void deleteUserPolicyInfo() => Delete(PolicyKey);

    /// <summary>
    /// Does not go through Try, so an exception from the settings reaches the caller, and true is
    /// the only result.
    /// </summary>
    public static bool saveUserPolicyAcceptedVersion(int version) => SaveInt(AcceptedVersionKey, version);

    public static int loadUserPolicyAcceptedVersion() => StoredSettings.GetInt(AcceptedVersionKey);

    [Spare]
    public static void deleteUserPolicyAcceptedVersion() => Delete(AcceptedVersionKey);

    public static bool saveAdventureNoteNoticeAgreement() => SaveInt(NoteAgreementKey, 1);

    /// <summary>
    /// Any number but 0 counts as agreed.
    /// </summary>
    public static bool loadAdventureNoteNoticeAgreement() => StoredSettings.GetInt(NoteAgreementKey) != 0;
}
