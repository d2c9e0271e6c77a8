namespace Veylorn;

public static partial class BattleDataManager
{
    /// <summary>Characters to begin with; until some are set, the usual ones step in when they are asked for.</summary>
    public sealed class InitialCharacters(params int[] usual)
    {
        List<int>? _ids;

        public int Count => _ids?.Count ?? 0;

        /// <summary>0 for a place that is not there.</summary>
        public int At(int index)
        {
            var id = _ids?.ElementAtOrDefault(index) ?? 0;
            CheckDefault();
            return id;
        }

        public int[] ToArray() => [.. CheckDefault()];
        public void Set(int[] ids, int size) => _ids = [.. ids.Take(size)];
        public void Add(int id) => (_ids ??= []).Add(id);
        public void Remove(int id) => _ids?.Remove(id);
        public bool Contains(int id) => _ids?.Contains(id) ?? false;

        List<int> CheckDefault() => _ids ??= [.. usual];
    }

    public static readonly InitialCharacters InitialMainChara = new(1, 2, 3, 4), InitialSubChara = new(5, 6, 7, 8);
}
