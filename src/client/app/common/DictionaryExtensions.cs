/*
 * Reads a key that may be absent without throwing: a missing int gives 0, or the caller's own
 * value.
 */
namespace Veylorn;

public static class DictionaryExtensions
{
    public static V? GetValue<K, V>(this Dictionary<K, V> dictionary, K key) where K : notnull => dictionary.GetValueOrDefault(key);
    public static V GetValue<K, V>(this Dictionary<K, V> dictionary, K key, V missing) where K : notnull => dictionary.GetValueOrDefault(key, missing);
}
