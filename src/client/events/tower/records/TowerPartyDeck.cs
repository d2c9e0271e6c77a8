namespace Veylorn;

/// <summary>The formations for the tower as the server last sent them.</summary>
public sealed class TowerPartyDeck
{
    readonly DeckForm?[] _forms = new DeckForm?[PartyManager._maxTowerPartySetNum];

    /// <summary>The formation in use.</summary>
    public int towerFormIdx = -1;

    public void SetDeckData(Dictionary<string, object?> data)
    {
        if (data.TryGetValue("towerFormIdx", out var index))
            towerFormIdx = Json.ToConvertInt32(index);
        for (var i = 0; i < _forms.Length; i++)
            _forms[i] = new(data, i);
    }

    /// <summary>Writes the formations into the player's progress.</summary>
    public void update(bool isReplace)
    {
        if (DataManager.tower.player is not { } player)
            return;
        foreach (var (deckForm, form) in _forms.Zip(player.forms))
        {
            if (deckForm is not null)
                deckForm.ApplyTo(form, isReplace);
            else if (isReplace)
                form.Clear();
        }
    }

    public void remove(int idx)
    {
        _forms[idx] = null;
        DataManager.tower.player?.forms[idx].Clear();
    }
}
