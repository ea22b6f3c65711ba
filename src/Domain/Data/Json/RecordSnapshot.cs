/*
 * Walks everything reachable from a record and adds, for each object met, a step that puts its
 * contents back. Each step holds a shallow copy and touches only its own object, so together the
 * steps rebuild the whole graph with the same instances. The copies are never changed, so Restore
 * can run more than once.
 */
using System.Collections;

namespace GreyBastion.Domain;

/// <summary>Remembers a record and all that it holds. Restoring works in place, so references into the record stay valid.</summary>
public sealed class RecordSnapshot
{
    /// <summary>
    /// Compares by reference, so shared objects and cycles are visited once, while equal but
    /// separate records each get their step.
    /// </summary>
    private readonly HashSet<object> seen = new(ReferenceEqualityComparer.Instance);
    private readonly List<Action> restoreSteps = [];

    /// <summary>Takes the snapshot; that of null restores nothing.</summary>
    public RecordSnapshot(object? record) => Remember(record);

    /// <summary>Undoes every change since the snapshot was taken.</summary>
    public void Restore() => restoreSteps.ForEach(static step => step());

    private void Remember(object? value)
    {
        if (value is null or string or ValueType || !seen.Add(value))
            return;
        var contents = value switch
        {
            IDictionary map => RememberMap(map),
            IList list => RememberList(list),
            _ => RememberFields(value),
        };
        Array.ForEach(contents, Remember);
    }

    private object?[] RememberMap(IDictionary map)
    {
        // Copied to arrays because Keys and Values are live views that Clear would empty.
        var (keys, values) = (map.Keys.Cast<object>().ToArray(), map.Values.Cast<object?>().ToArray());
        restoreSteps.Add(() =>
        {
            map.Clear();
            foreach (var (key, value) in keys.Zip(values))
                map.Add(key, value);
        });
        return values;
    }

    private object?[] RememberList(IList list)
    {
        var values = list.Cast<object?>().ToArray();
        restoreSteps.Add(() =>
        {
            // An array has a fixed size and throws on Add, so its elements are overwritten
            // instead.
            if (list is Array array)
                Array.Copy(values, array, values.Length);
            else
            {
                list.Clear();
                foreach (var value in values)
                    list.Add(value);
            }
        });
        return values;
    }

    private object?[] RememberFields(object record)
    {
        // Includes the fields marked KeptByCopies, as that mark matters only to copying.
        var fields = RecordFields.Of(record.GetType()).All;
        var values = Array.ConvertAll(fields, field => field.Info.GetValue(record));
        restoreSteps.Add(() =>
        {
            foreach (var (field, value) in fields.Zip(values))
                field.Info.SetValue(record, value);
        });
        return values;
    }
}
