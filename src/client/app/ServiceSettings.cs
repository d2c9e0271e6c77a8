namespace Veylorn;

/// <summary>What the operator of a game server decides. These values hold until a deployment sets its own; the pages are those of the game's server.</summary>
public static class ServiceSettings
{
    public static string TermsUrl { get => field ?? DataAccessor.getWebURL("web/support/article"); set; }
    public static string PrivacyUrl { get => field ?? DataAccessor.getWebURL("web/privacy"); set; }
    public static string ThirdPartyConnectionUrl { get => field ?? DataAccessor.getWebURL("web/connections"); set; }
    public static string AccountDeleteCautionUrl { get => field ?? DataAccessor.getWebURL("web/account-deletion"); set; }
    public static string InquiryUrl { get => field ?? DataAccessor.getWebURL("web/support"); set; }
    public static string OfficialSiteUrl { get => field ?? DataAccessor.getWebURL("web/site"); set; }
    public static string PaymentRuleUrl { get => field ?? DataAccessor.getWebURL("web/payment-rules"); set; }

    /// <summary>Where a player gets a newer version, or writes a review.</summary>
    public static string StoreUrl { get => field ?? DataAccessor.getWebURL("web/store"); set; }

    /// <summary>Combined with the user id into the account identifier of a purchase; the server must know it.</summary>
    public static int PurchaseAccountKey { get; set; } = 0x5A17C0DE;

    /// <summary>The publisher's member service, and the keys with which it knows the game's own links.</summary>
    public static string MemberServiceUrl { get; set; } = SampleMemberService;
    public static bool HasMemberService => MemberServiceUrl != SampleMemberService;
    const string SampleMemberService = "https://members.veylorn.example/TD_AUTH_WS/authReq.asmx/";
    public static string InfoPageKey { get; set; } = "0000000000";
    public static string MemberPageKey { get; set; } = "0000000000";
}
