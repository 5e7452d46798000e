/*
 * Feeds QuillmarchAuth.parseAuth one answer with varying result codes and checks which of its
 * fields come through.
 */
using Xunit;
using yxMobile;

namespace ClientTests;

public sealed class PortalAnswerTests
{
    /// <summary>
    /// Codes 1 and 8 let session, server and list through; 2 blanks them, and a result that is no
    /// number counts as 7.
    /// </summary>
    [Theory]
    [InlineData("1", 1, "abc", "/gs1/", "{\"a\":1}")]
    [InlineData("8", 8, "abc", "/gs1/", "{\"a\":1}")]
    [InlineData("2", 2, "", "", "")]
    [InlineData("x", 7, "", "", "")]
    public void The_answer_tells_who_the_player_is_unless_the_portal_refused(string result, int code, string session, string server, string list)
    {
        string text = $$$"""{"slinfo":{"sl_data":"eyJhIjoxfQ=="},"popupinfo":{"popup_info":"%%"},"qlmrauth":{"result":{{{result}}},"session_id":"abc","fs_uri":"\/gs1\/","fs_port":0}}""";
        QuillmarchAuth.ResultData data = QuillmarchAuth.parseAuth(text, out string id, out _);
        Assert.Equal((code, session, server, list, ""), (data.m_result, id, data.m_fsUri, data.m_slGetData, data.m_popupInfo));
    }
}
