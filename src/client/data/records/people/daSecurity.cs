namespace Veylorn;

/// <summary>The pages that tell the player about terms, privacy and the account.</summary>
public static class daSecurity
{
    public const string TosTitle = "使用規範";
    public const string PpTitle = "隱私條款";
    public const string AccountDeleteCautionTitle = "帳號刪除的注意事項";

    public static string TosUrl => ServiceSettings.TermsUrl;
    public static string PpUrl => ServiceSettings.PrivacyUrl;
    public static string ThirdPartyConnectionUrl => ServiceSettings.ThirdPartyConnectionUrl;
    public static string AccountDeleteCautionUrl => ServiceSettings.AccountDeleteCautionUrl;
}
