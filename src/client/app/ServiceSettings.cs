namespace Veylorn;

/// <summary>What the operator of a game server decides. These values hold until a deployment sets its own.</summary>
public static class ServiceSettings
{
    public static string TermsUrl { get; set; } = "https://veylorn.example/terms";
    public static string PrivacyUrl { get; set; } = "https://veylorn.example/privacy";
    public static string ThirdPartyConnectionUrl { get; set; } = "https://veylorn.example/connections";
    public static string AccountDeleteCautionUrl { get; set; } = "https://veylorn.example/account-deletion";
    public static string InquiryUrl { get; set; } = "https://veylorn.example/support";
    public static string PaymentRuleUrl { get; set; } = "https://veylorn.example/payment-rules";

    /// <summary>Combined with the user id into the account identifier of a purchase; the server must know it.</summary>
    public static int PurchaseAccountKey { get; set; } = 0x5A17C0DE;

    /// <summary>The publisher's member service, and the keys with which it knows the game's own links.</summary>
    public static string MemberServiceUrl { get; set; } = "https://members.veylorn.example/TD_AUTH_WS/authReq.asmx/";
    public static string InfoPageKey { get; set; } = "0000000000";
    public static string MemberPageKey { get; set; } = "0000000000";
}
