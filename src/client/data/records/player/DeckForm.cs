namespace Veylorn;

/// <summary>
/// One formation as a deck node of the server carries it, under its number ("mainForm3", "subForm3" …).
/// Whatever the node leaves out is null.
/// </summary>
public sealed class DeckForm(Dictionary<string, object?> deck, int number)
{
    readonly long[]? _main = Slots(deck, $"mainForm{number}");
    readonly long[]? _sub = Slots(deck, $"subForm{number}");
    readonly long[]? _supMain = Slots(deck, $"supportersMain{number}");
    readonly long[]? _supSub = Slots(deck, $"supportersSub{number}");
    readonly int _hero = Json.ToConvertInt32(deck.GetValueOrDefault($"heroicSkill{number}"));

    public bool HasLeader => _main is [not -1, ..];

    /// <summary>A replacing node empties the formations that it leaves out; a merging one lets them be.</summary>
    public void ApplyTo(PartyForm form, bool isReplace)
    {
        if (_main is null && !isReplace)
            return;
        form.Clear();
        if (_main?.Length != PartyForm.MainNum || !(isReplace || HasLeader))
            return;
        form.SetSlots(_main, _sub?.Length == PartyForm.SubNum ? _sub : null, _supMain, _supSub, _hero);
    }

    static long[]? Slots(Dictionary<string, object?> deck, string key) =>
        Json.ToObjectArray2<long>(deck.GetValueOrDefault(key));
}
