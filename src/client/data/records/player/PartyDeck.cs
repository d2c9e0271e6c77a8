/*
 * Keeps the formations of a deck node apart from the player until they are applied. SetDeckData
 * must run first to read the node; update then copies formations and current indices into the
 * player.
 */
namespace Veylorn;

/// <summary>The player's saved formations as the server's deck node last carried them.</summary>
public sealed class PartyDeck
{
    public int nowFormIdx;
    public int uzuFormIdx;
    public int towerFormIdx = -1;
    DeckForm[] _forms = [];

    public bool HasFirstForm => _forms is [{ HasLeader: true }, ..];

    public void SetDeckData(Dictionary<string, object?> data)
    {
        Json.ToObject(this, data);
        _forms = [.. Enumerable.Range(0, PartyManager._maxPartySetNum).Select(i => new DeckForm(data, i))];
    }

    /// <summary>Writes the formations into the player.</summary>
    public void update(bool isReplace)
    {
        // Without a player nothing is lost: the node's data stays here for a later call.
        if (DataManager.user.player is not { } player)
            return;
        // Zip pairs by position and stops at the shorter list.
        foreach (var (deckForm, form) in _forms.Zip(player.forms))
            deckForm.ApplyTo(form, isReplace);
        (player.nowFormIdx, player.uzuFormIdx, player.towerFormIdx) = (nowFormIdx, uzuFormIdx, towerFormIdx);
    }

    public void remove(int idx) => DataManager.user.player?.forms[idx].Clear();
}
