namespace Server;

/// <summary>What the law wants told beside the point store.</summary>
public sealed class PurchaseTerms : IWebRequest
{
    public string Path => "/purchase_web_terms{page}";

    public object Answer(Fields fields, LocalWorld world) => fields.OneOf("page", "01", "02") == "01"
        ? new Page("特定商取引法に基づく表示", "<p>このポイントショップはおためし用です。お金はかかりません。</p>")
        : new Page("資金決済法に基づく表示", "<p>このポイントショップはおためし用です。お金はかかりません。</p>");
}
