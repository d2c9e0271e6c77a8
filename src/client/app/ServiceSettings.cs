namespace Veylorn;

/// <summary>What the operator of a game server decides. These values hold until a deployment sets its own.</summary>
public static class ServiceSettings
{
    // A path without a host is a page of the game's own server.
    public static string TermsUrl { get => DataAccessor.GetWebURLWithCheck(field); set; } = "web/terms";
    public static string PrivacyUrl { get => DataAccessor.GetWebURLWithCheck(field); set; } = "web/privacy";
    public static string ThirdPartyConnectionUrl { get => DataAccessor.GetWebURLWithCheck(field); set; } = "web/connections";
    public static string AccountDeleteCautionUrl { get => DataAccessor.GetWebURLWithCheck(field); set; } = "web/account_deletion";
    public static string InquiryUrl { get => DataAccessor.GetWebURLWithCheck(field); set; } = "web/support";
    public static string PaymentRuleUrl { get => DataAccessor.GetWebURLWithCheck(field); set; } = "web/payment_rules";

    /// <summary>Combined with the user id into the account identifier of a purchase; the server must know it.</summary>
    public static int PurchaseAccountKey { get; set; } = 0x5A17C0DE;

    /// <summary>The publisher's member service, and the keys with which it knows the game's own links.</summary>
    public static string MemberServiceUrl { get; set; } = "https://members.veylorn.example/TD_AUTH_WS/authReq.asmx/";
    public static string InfoPageKey { get; set; } = "0000000000";
    public static string MemberPageKey { get; set; } = "0000000000";
}
