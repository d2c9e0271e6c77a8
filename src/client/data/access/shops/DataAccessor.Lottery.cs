using static Veylorn.DataManager;

namespace Veylorn;

// Lotteries and shops that live on web pages: the page says what to ask the server for.
public sealed partial class DataAccessor
{
    static readonly string[] PagePaths = ["gacha", "token", "sbjtoken", "mopup", "medal/buy"];

    /// <summary>Draws or buys what a page has offered.</summary>
    /// <param name="param">The page's query.</param>
    /// <param name="apiString">The page's path. It comes from outside, so only the known ones are followed.</param>
    public void execGacha(Action<DP_RESULT> callback, string param, string apiString)
    {
        if (param.Contains("tutorial=1", StringComparison.Ordinal))
            Draw($"/tutorial?tid={user.player!.tutorial}", callback);
        else if (PagePaths.Contains(apiString))
            Draw(PagePath(apiString, param), callback);
        else
        {
            DebugUtils.LogError($"A page asked for \"{apiString}\", which no page may.");
            callback(DP_RESULT.ERR_ARG_MISMATCH);
        }
    }

    void Draw(ApiPath path, Action<DP_RESULT> callback) => Send(path, callback, answer =>
    {
        if (!answer.IsOk)
            return;
        answer.DispatchAsOnePresentation();
        // Cards for which the box had no room.
        foreach (var card in (answer["present_card_list"] as List<object?> ?? []).OfType<Dictionary<string, object?>>())
            if (card.TryGetValue("cid", out var cid))
                RewardManager.AddCardList(new ArcanaInfo(new CardInfo(Json.ToConvertInt32(cid), (CardType)Json.ToConvertInt32(card.GetValueOrDefault("type")))
                {
                    is_new = Answer.FlagOf(card.GetValueOrDefault("is_new")),
                }));
        if (answer.Has("present_text"))
            gacha.present_text = answer.Text("present_text");
        gacha.gachaRecommend.regend_cids = Json.ToConvertArrayInt32(answer["regend_cids"]);
    }, mode: DispatchMode.ByHand);

    /// <summary>Exchanges what an exchange page has offered; it goes to the present box.</summary>
    public void ExecExchange(Action<DP_RESULT>? callback, string paramStr) => Send(PagePath("exchange", paramStr), callback);

    /// <summary>Exchanges what a page has offered for a character, who goes to the present box.</summary>
    public void ExecExchangeSSR(Action<DP_RESULT>? callback, string paramStr) => Send(PagePath("gacha/exchange", paramStr), callback);

    /// <summary>The page's fields, each encoded anew, so that none can hide another.</summary>
    static ApiPath PagePath(string path, string query)
    {
        ApiPath request = $"/";
        request.AppendLiteral(path + "?");
        foreach (var field in query.Split('&', StringSplitOptions.RemoveEmptyEntries))
        {
            var (key, value) = field.IndexOf('=') is >= 0 and var at ? (field[..at], field[(at + 1)..]) : (field, "");
            request.With(Uri.UnescapeDataString(key), Uri.UnescapeDataString(value));
        }
        return request;
    }
}
