/*
 * Turns the query string of a lottery link into a typed request. OfDraw, OfPurchase and OfToken
 * each use Split to decode the pairs and to separate those kept on the client from those forwarded
 * in Query. Kind then decides PathName and BringsCards, and With appends further pairs without
 * changing the original record.
 */
using System.Globalization;

namespace Veylorn;

/// <summary>What a lottery's page asks for. A few pairs of its query are for the confirmation; all others go to the server as they came.</summary>
public sealed record LotteryRequest(LotteryRequest.WebRequestType Kind, string Query, string Text)
{
    public enum WebRequestType { Gacha, Purchase, TokenCard, TokenItem, SbjTokenCard, SbjTokenItem }

    /// <summary>
    /// Pairs with these keys are left out of the forwarded query. A key that is read but not
    /// listed, such as "t" in OfDraw, still reaches the server.
    /// </summary>
    static readonly string[] DrawKeys = ["text", "stone", "start", "end", "it", "ii", "uc", "tc", "ctxt"];
    static readonly string[] CardKinds = ["card", "chara_rf", "weapon_rf", "weapon_ev", "chara_lb"];

    public bool IsStone { get; init; }
    public bool IsAdvert { get; init; }
    public int Start { get; init; }
    public int End { get; init; }
    public TreasureKind ItemType { get; init; } = TreasureKind.item;

    /// <summary>What pays for the draw; -1 for nothing.</summary>
    public int ItemId { get; init; } = -1;

    public int Total { get; init; }
    public string CountText { get; init; } = "";

    public bool BringsCards => Kind is WebRequestType.Gacha or WebRequestType.TokenCard or WebRequestType.SbjTokenCard;

    public string PathName => Kind switch
    {
        WebRequestType.Gacha => "gacha",
        WebRequestType.SbjTokenCard or WebRequestType.SbjTokenItem => "sbjtoken",
        _ => "token",
    };

    public static LotteryRequest OfDraw(string query)
    {
        var (forwarded, values) = Split(query, DrawKeys);
        return new(WebRequestType.Gacha, forwarded, TextOf(values))
        {
            IsStone = bool.TryParse(values.GetValueOrDefault("stone"), out var stone) && stone,
            IsAdvert = Number("t") is 58 or 59,
            Start = Number("start"),
            End = Number("end"),
            ItemType = values.TryGetValue("it", out var kind) ? Enum.TryParse<TreasureKind>(kind, out var type) ? type : default : TreasureKind.item,
            ItemId = values.ContainsKey("ii") ? Number("ii") : -1,
            Total = Number("tc"),
            CountText = values.GetValueOrDefault("ctxt", ""),
        };

        // An absent or unreadable number becomes 0. ItemId therefore tests for its key first: no
        // "ii" gives -1, while an unreadable "ii" gives 0.
        int Number(string key) => int.TryParse(values.GetValueOrDefault(key), CultureInfo.InvariantCulture, out var number) ? number : 0;
    }

    public static LotteryRequest OfPurchase(string query) => new(WebRequestType.Purchase, "", TextOf(Split(query).Values));

    public static LotteryRequest OfToken(string query, bool isSubjugation)
    {
        var (forwarded, values) = Split(query, "text");
        // A missing "type" counts as "card". The key is not consumed, so it is forwarded as well.
        return new((isSubjugation, CardKinds.Contains(values.GetValueOrDefault("type", "card"))) switch
        {
            (false, true) => WebRequestType.TokenCard,
            (false, false) => WebRequestType.TokenItem,
            (true, true) => WebRequestType.SbjTokenCard,
            (true, false) => WebRequestType.SbjTokenItem,
        }, forwarded, TextOf(values));
    }

    public LotteryRequest With(string pair) => this with { Query = Query.Length == 0 ? pair : $"{Query}&{pair}" };

    /// <summary>
    /// Pages write a line break as a backslash followed by n, which becomes a real one here.
    /// </summary>
    static string TextOf(Dictionary<string, string> values) => values.GetValueOrDefault("text", "").Replace("\\n", "\n");

    static (string Forwarded, Dictionary<string, string> Values) Split(string query, params string[] consumed)
    {
        var (forwarded, values) = (new List<string>(), new Dictionary<string, string>());
        foreach (var piece in query.Split('&'))
        {
            var pair = piece.Split('=');
            if (pair is [var key, var value])
                values[key] = Uri.UnescapeDataString(value);
            // Pieces are forwarded in their original, still escaped form. With "text" consumed,
            // "text=a%20b&id=7" yields the value "a b" and forwards "id=7". A piece without
            // exactly one equals sign is forwarded but gets no value, and for a repeated key the
            // last value wins.
            if (pair.Length != 2 || !consumed.Contains(pair[0]))
                forwarded.Add(piece);
        }
        return (string.Join('&', forwarded), values);
    }
}
