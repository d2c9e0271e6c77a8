namespace Veylorn;

/// <summary>The conquest's formations as the server last sent them: the first ten of the store's twenty.</summary>
public sealed class ConquestPartyDeck
{
    const int FormNum = 10;

    public int nowFormIdx;
    DeckForm[] _forms = [];

    public bool HasFirstForm => _forms is [{ HasLeader: true }, ..];

    public void SetDeckData(Dictionary<string, object?> data)
    {
        Json.ToObject(this, data);
        _forms = [.. Enumerable.Range(0, FormNum).Select(i => new DeckForm(data, i))];
    }

    /// <summary>Writes the formations into the store; a replacing deck also empties those that it leaves out.</summary>
    public void update(bool isReplace)
    {
        var conquest = DataManager.conquest;
        for (var i = 0; i < _forms.Length; i++)
            _forms[i].ApplyTo(conquest.forms[i], isReplace);
        conquest.nowFormIdx = nowFormIdx;
        if (DataManager.user.player is { } player)
            player.curPartyType = 1;
    }

    public void remove(int idx) => DataManager.conquest.forms[idx].Clear();
}
