namespace wrap;

/// <summary>The terms of use as the server sent them last.</summary>
public sealed class UserPolicyInfo
{
    public int m_version;
    public string m_messageJa = "";
    public string m_messageEn = "";
}
