namespace Server;

/// <summary>An adventure book: rows of "book/books.csv" and "book/chapters.csv".</summary>
public sealed record Book(int Id, Words Name)
{
    public static IReadOnlyList<Book> All { get; } = Table.Read("book/books", static row => new Book(row.Number("id"), row.Words("name")));

    public static IReadOnlyList<BookChapter> Chapters { get; } =
        Table.Read("book/chapters", static row => new BookChapter(row.Number("id"), row.Words("name")));
}

/// <param name="Id">BBBCC0000: the book and the chapter.</param>
public sealed record BookChapter(int Id, Words Name)
{
    public IEnumerable<BookPage> Pages => BookPage.All.Where(page => page.Id / 10000 == Id / 10000);
}
