namespace yxMobile;

/// <summary>Reports about players who break the rules.</summary>
public static class ReportViolator
{
    public enum Reason
    {
        Inappropriate_Content, Offensive_Content, Spam, Personal_Request, Nuisance, Bot, Others
    }
}
